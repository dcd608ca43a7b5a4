/*
 * Loads a dog's skeleton and gives derived views the means to animate, dress, place and touch it.
 * Initialise gathers the services, OnCreate hides the figure, and OnStart begins loading. Until
 * that ends, AskFor keeps the name of the last animation wanted, and HandleOnSkeletonLoaded then
 * puts on the skins, starts that animation and shows the figure. Many methods ask SkeletonInstance
 * first and do nothing, or return an empty result, while there is no skeleton.
 */
#include "dogs/view/dog/dog_view_base.h"

#include <algorithm>

#include "app/audio/i_audio_interface.h"
#include "dogs/model/dog_animation_mapping.h"
#include "dogs/model/dog_model.h"
#include "dogs/model/dog_skins.h"
#include "dogs/view/dog/spine_bundle_loader.h"
#include "dogs/view/dog/toy_world_view.h"
#include "engine/core/log/log.h"
#include "engine/motion/skeleton_view.h"
#include "engine/motion/tween.h"
#include "ui/buttons/button_view_limited.h"
#include "world/view/interfaces/i_camera_dragger.h"

// --- life

void DogViewBase::Initialise(Container& container) {
  _dog = &container.Get<DogModel>();
  _spineBundleLoader = &container.Get<SpineBundleLoader>();
  _audioInterface = &container.Get<IAudioInterface>();
  // Looked up with Find, as a place without a camera to drag is allowed. OpenDogInfo checks for
  // it.
  _cameraDragger = container.Find<ICameraDragger>();
  // The name is fixed: the template must hold a child called this with a SkeletonView on it.
  _dogSkeletonAnimation = Owner().Find("DogSkeletonAnimation")->Get<SkeletonView>();
}

void DogViewBase::OnCreate() { _dogSkeletonAnimation->Owner().SetActive(false); }

void DogViewBase::OnStart() {
  _spineBundleLoader->LoadSkeletonFromAssetBundle(RigBundle(), _dog->Description->SpineSkeleton, *_dogSkeletonAnimation,
                                                  {*this, [this] { HandleOnSkeletonLoaded(); }});
}

std::string DogViewBase::RigBundle() const { return _dog->Description->ID; }

void DogViewBase::HandleOnSkeletonLoaded() {
  if (!_dogSkeletonAnimation) return Log::Warning("HandleOnSkeletonLoaded _dogSkeletonObject does not exist!");
  // A missing skeleton is logged and no more: dressing and playing then do nothing, and
  // OnLoadingComplete still runs for those who wait.
  if (!SkeletonInstance()) Log::Warning("Skeleton DataAsset for " + _dog->ID + " is null!");
  ReloadSkeleton();
  // The copy keeps the name apart from _animation, which AskFor writes while it still reads the
  // name. What was asked for before loading is started as a loop, however it was asked for.
  if (!_animation.empty()) PlayByName(std::string(_animation), true, false);
  // Shown after dressing and starting the animation, so the bare rig isn't seen first.
  _dogSkeletonAnimation->Owner().SetActive(true);
  OnLoadingComplete();
}

void DogViewBase::DestroySelf() {
  Log::Plain(Format("Destroying {0} View", {_dog ? _dog->ToString() : Owner().Name}));
  Owner().Destroy();
}

const std::string& DogViewBase::GetDogID() const { return _dog->ID; }
Handle<IGuidanceTargetCore> DogViewBase::GetGuidanceTarget() const { return _guidanceTarget; }

Maybe<Skeleton> DogViewBase::SkeletonInstance() const {
  return _dogSkeletonAnimation ? _dogSkeletonAnimation->GetSkeleton() : nullptr;
}

// --- animations

void DogViewBase::SetAnimation(DogAnimations animation, bool loop, bool immediate, Callback<DogAnimations> callback) {
  const std::string_view name = DogAnimationMapping::Map(animation);
  // Asking again for what is playing doesn't restart it, which lets callers repeat themselves
  // freely. The new callback is dropped in that case.
  if (GetAnimationName() == name) return;
  const Maybe<PlayedAnimation> played = PlayByName(name, loop, immediate);
  // Nothing is played before the skeleton has loaded, so a callback given then is not kept, though
  // the animation's name is.
  if (played && callback) played->OnComplete.Add(*this, [animation, callback] { callback(animation); });
}

void DogViewBase::QueueAnimation(DogAnimations animation) {
  const std::string_view name = DogAnimationMapping::Map(animation);
  // A true answer from AskFor means that there is a skeleton, so it needs no check of its own.
  if (AskFor(name)) SkeletonInstance()->Queue(name);
}

Maybe<PlayedAnimation> DogViewBase::PlayByName(std::string_view name, bool loop, bool immediate) {
  if (!AskFor(name)) return nullptr;
  return &SkeletonInstance()->Play(name, loop ? Repeat::Loop : Repeat::Once,
                                   immediate ? Transition::Immediate : Transition::Blended);
}

// Notes the wish, and says whether it can be granted now.
bool DogViewBase::AskFor(std::string_view name) {
  // Noted before the checks, so that a wish made too early outlives the return below and is played
  // after loading.
  _animation = name;
  const Maybe<Skeleton> skeleton = SkeletonInstance();
  if (!skeleton) return false;
  if (skeleton->Data().FindAnimation(name)) return true;
  Log::Warning(Format("Animation does not exist: {0} for {1}", {name, _dog->ToString()}));
  return false;
}

std::vector<std::string> DogViewBase::GetValidAnimations() const {
  std::vector<std::string> names;
  if (const Maybe<Skeleton> skeleton = SkeletonInstance())
    for (const SkeletonData::Animation& animation : skeleton->Data().animations) names.push_back(animation.name);
  return names;
}

float DogViewBase::GetAnimationPlayTime(std::string_view name) const {
  const Maybe<Skeleton> skeleton = SkeletonInstance();
  const SkeletonData::Animation* const found = skeleton ? skeleton->Data().FindAnimation(name) : nullptr;
  // An unknown name and a missing skeleton both give 0 seconds.
  return found ? found->time : 0;
}

std::string_view DogViewBase::GetAnimationName() const {
  const Maybe<Skeleton> skeleton = SkeletonInstance();
  return skeleton ? skeleton->Playing() : std::string_view();
}

bool DogViewBase::SetAnimationFlipped(bool isFlipped) {
  const Maybe<Skeleton> skeleton = SkeletonInstance();
  if (skeleton) skeleton->SetFlipped(isFlipped);
  // Tells whether there was a skeleton to turn. A turn asked for earlier isn't remembered.
  return static_cast<bool>(skeleton);
}

// --- what it carries and wears

void DogViewBase::SetAnimationItem(const InventoryItem& item) {
  if (item.IsEmpty()) {
    if (_toy) _toy->Owner().Destroy();
    return;
  }
  // The toy is copied from its template when first needed and then reused for other items. This
  // counts on _toy reading as empty once its object is destroyed.
  if (!_toy) {
    _toy = _toyTemplate.Copy(Owner()).Get<ToyWorldView>();
    _toy->SetBoneToFollow(*_dogSkeletonAnimation, ToyAttachSlot);
  }
  _toy->SetItem(item);
  // A new toy needs its order now, as SetOrder may not run again until the dog moves.
  _toy->SetOrder(_dogSkeletonAnimation->Order + 1);
}

void DogViewBase::ChangeSkin(std::string_view skinID, bool defaultSkin) {
  const std::string skin(skinID);  // it may be one of those that go
  if (defaultSkin) {
    // The default starts over from the bare skin. An empty skin ID then leaves the dog bare, while
    // without the default it changes nothing.
    _dog->SkinNames = {std::string(DogSkins::Bare)};
    ReloadSkeleton();
  }
  if (skin.empty()) return Log::Plain("no skin id");
  // The names are kept in the model, so a change made before loading is worn when the skeleton
  // arrives.
  DogSkins::PutOn(_dog->SkinNames, skin);
  ReloadSkeleton();
}

void DogViewBase::ReloadSkeleton() {
  if (const Maybe<Skeleton> skeleton = SkeletonInstance()) skeleton->Wear(_dog->SkinNames);
}

// --- its place

void DogViewBase::SetViewPosition(Vector2 position) {
  // A position may still be reported after the object is gone.
  if (IsAlive()) Owner().SetPosition(Vector3{position.x, position.y, 0});
}

Task DogViewBase::SetViewScale(Vector2 targetScale, float scaleTime) {
  co_await Tween::Scale(Owner(), targetScale, scaleTime, Ease::Linear);
}

// The toy lies between the jaw and the nose.
void DogViewBase::SetOrder(int32_t order) {
  // Three orders in a row: at 10 the dog has 10, the toy 11 and the front part 12. Whoever spaces
  // dogs apart has to leave room for all three.
  _dogSkeletonAnimation->Order = order;
  if (_toy) _toy->SetOrder(order + 1);
  _dogSkeletonAnimation->FrontOrder = order + 2;
}

Vector2 DogViewBase::GetDogHeadBonePosition() const {
  const auto head = _dogSkeletonAnimation ? _dogSkeletonAnimation->BoneInWorld("Head") : std::nullopt;
  // Without a head bone, a point 1.5 above the dog's place stands in.
  return head ? Vector2{head->tx, head->ty} : Vector2(Owner().Position()) + Vector2{0, 1.5f};
}

std::optional<std::array<Vector2, 2>> DogViewBase::GetBounds() const {
  const Maybe<Skeleton> skeleton = SkeletonInstance();
  const std::vector<Vector2> outline = skeleton ? skeleton->HitPolygon() : std::vector<Vector2>();
  if (outline.size() < 2) {
    Log::Plain(outline.empty() ? "<color=red>Bounding box is Null</color>" : "<color=red>Not enough vertices</color>");
    return std::nullopt;
  }
  // Starting from the dog's own place keeps it inside the box: at 0, 0 with corners 10, 20 and 50,
  // 80 the result runs from 0, 0 to 50, 80.
  Vector2 least = Owner().Position(), most = least;
  for (const Vector2 corner : outline) {
    // The outline is given in the figure's own space, so its scale and offset enter here.
    const Vector2 point = _dogSkeletonAnimation->Owner().ToWorld(corner);
    least = {std::min(least.x, point.x), std::min(least.y, point.y)};
    most = {std::max(most.x, point.x), std::max(most.y, point.y)};
  }
  return std::array{least, most};
}

// --- fingers

void DogViewBase::OpenDogInfo() {
  if (_cameraDragger) _cameraDragger->MoveToPoint(Owner().Position(), ScrollToDogSpeed);
  OnInfoRequested(*_dog);
}

void DogViewBase::TriggerDogClick(IDogView& view) {
  // Shares its limiter with OnPointerClick, so taps on the bubble and on the dog are held back
  // together.
  if (ButtonViewLimited::LimitClickStatic()) OnDogClick(view);
}

// The end of a stroke is no tap.
void DogViewBase::OnClick(Touch& touch) {
  if (!touch.IsDragging) OnPointerClick();
}

void DogViewBase::OnPointerClick() {
  if (ButtonViewLimited::LimitClickStatic()) OpenDogInfo();
  // Outside the condition: the sound answers the tap even when the limiter keeps the info shut.
  _audioInterface->PlayOneShot("event:/SFX/UI/CloseMenu");
}

// Only the dog itself is stroked: a drag that begins on its bubble is for whatever lies around it.
void DogViewBase::OnBeginDrag(Touch& touch) {
  if (touch.PressedObject.Get() == &Owner()) return;
  // The search starts at the parent, or it would find this view again. Replacing DragObject hands
  // over the rest of the drag, and the call below gives the new handler the beginning it would
  // have missed.
  touch.DragObject = Touches::FindHandler<IDragHandler>(Owner().Parent());
  Touches::Pass(touch.DragObject.Get(), &IDragHandler::OnBeginDrag, touch);
}
