/*
 * Shows a dog either as a rig or as a portrait, and walks it about the stage. SetDog looks up the
 * dog's row and loads its skeleton; the row's ID then also names the bundle that SetPortrait takes
 * its pictures from, so SetDog must have been answered first. ShowSkeleton keeps just one of the
 * two children active: an animation brings back the rig, a portrait hides it.
 */
#include "stories/stage/view/dogs/displayed_dog_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/tables/database_manager.h"
#include "dogs/view/dog/spine_bundle_loader.h"
#include "engine/core/run/answer.h"
#include "engine/core/run/clock.h"

namespace {

// In the stage's units: how near to its target a walk ends, and how far above the dog's position
// the head is taken to be when there is no bone to ask.
constexpr float CloseEnough = 0.1f, PortraitHeadHeight = 1.5f;

}  // namespace

void DisplayedDogView::Initialise(Container&) {
  _dogSkeletonAnimation = Owner().Find("SkeletonAnimation")->Get<SkeletonView>();
  _portrait = Owner().Find("Portrait")->Get<SpriteView>();
}

void DisplayedDogView::SetDog(const std::string& dogID, Callback<> onComplete) {
  const auto take = [this, onComplete](Maybe<const DogDescription> dog) {
    // An unknown ID leaves _dog null, after which GetDogID answers with an empty string.
    _dog = dog;
    dog ? LoadSkeleton(onComplete) : onComplete();
  };
  GetContainer().Get<DatabaseManager>().DogDescriptions.GetItemAsync(dogID, {*this, take});
}

void DisplayedDogView::LoadSkeleton(Callback<> onComplete) {
  Log::Plain(Format("Attempting to get skeleton {0}", {_dog->SpineSkeleton}));
  const auto show = [this, onComplete] {
    if (const Maybe<Skeleton> skeleton = _dogSkeletonAnimation->GetSkeleton()) {
      skeleton->Wear({&_dog->SpineSkin, 1});
      // The skeleton needs at least one animation, since the first in its data is the one that
      // starts. RunAnimation also puts the rig in place of a portrait.
      RunAnimation(skeleton->Data().animations.at(0).name);
    }
    onComplete();
  };
  GetContainer().Get<SpineBundleLoader>().LoadSkeletonFromAssetBundle(_dog->ID, _dog->SpineSkeleton,
                                                                      *_dogSkeletonAnimation, {*this, show});
}

std::string DisplayedDogView::GetDogID() const { return _dog ? _dog->ID : ""; }

void DisplayedDogView::RunAnimation(const std::string& name) {
  const Maybe<Skeleton> skeleton = _dogSkeletonAnimation->GetSkeleton();
  if (!skeleton || !skeleton->Data().FindAnimation(name))
    return Log::Warning(Format("Animation does not exist: {0}", {name}));
  skeleton->Play(name);
  ShowSkeleton(true);
}

Task DisplayedDogView::SetPortrait(std::string portraitID) {
  // The view may be destroyed while the picture loads, so no member may be touched after the wait
  // until this handle has been tested.
  const Handle<DisplayedDogView> self = this;
  const Answer<Asset<Sprite>> picture;
  GetContainer().Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>(GetDogID(), portraitID, picture);
  co_await picture.Arrival();
  if (!self) co_return;
  // If the picture didn't come, the portrait keeps its former one and is shown all the same.
  if (*picture) _portrait->Picture = *picture;
  ShowSkeleton(false);
}

void DisplayedDogView::ShowSkeleton(bool isShown) {
  _dogSkeletonAnimation->Owner().SetActive(isShown);
  _portrait->Owner().SetActive(!isShown);
}

// No step goes past the target, around which a fast dog would otherwise swing for good.
Task DisplayedDogView::MoveToPosition(Vector2 position, float speed) {
  const Handle<Object> dog = &Owner();
  Object& figure = _dogSkeletonAnimation->Owner();
  const Vector3 scale = figure.LocalScale();
  if (position.x > dog->Position().x) figure.SetLocalScale({-scale.x, scale.y, scale.z});
  // The handle is tested anew every frame, as the dog may be removed on its way. A speed of 0 or
  // less would never arrive, so it ends the walk at once. The distance stays above 0.1 in here,
  // which keeps the division below from meeting a zero.
  while (dog && speed > 0 && Distance(dog->Position(), position) > CloseEnough) {
    const Vector2 from = dog->Position();
    // Lerp wants a share of the way that is left: at speed 2, in a frame of 0.05 seconds and with
    // 4 units to go, that is 0.1 / 4 = 0.025, a step of 0.1 units.
    dog->SetPosition(Lerp(from, position, speed * Clock::Delta() / Distance(from, position)));
    co_await NextFrame();
  }
}

Vector2 DisplayedDogView::GetDogHeadBonePosition() const {
  const auto head =
      _dogSkeletonAnimation->Owner().IsActiveSelf() ? _dogSkeletonAnimation->BoneInWorld("Head") : std::nullopt;
  // Taken while a portrait is shown, or when the rig has no bone "Head": a dog at (2, -1) then has
  // its head at (2, 0.5).
  if (!head) return Vector2(Owner().Position()) + Vector2{0, PortraitHeadHeight};
  Log::Plain(Format("Head bone at ({0}, {1})", {head->tx, head->ty}));
  return {head->tx, head->ty};
}
