/*
 * Ties a dog's bubble, toy, place and effects to its model. Initialise finds the map and the
 * marker, then OnCreate subscribes to the model and sets the first place. Wishes pass through
 * CheckBubbleDisplayState, SetAlertStatus and SetBubbleShow, which remembers the shown object in
 * _shownDesire. Position events move the dog and add to _walked, which OnLateUpdate turns into the
 * speed of the paws. At the sides of the screen, dogs under the same parent compare their bubbles,
 * so that these can be stacked, moved below faces or faded.
 */
#include "dogs/view/dog/dog_view.h"

#include <algorithm>
#include <cmath>

#include "app/audio/i_audio_interface.h"
#include "content/texts/shown_number.h"
#include "dogs/model/dog_favorites_data.h"
#include "dogs/model/dog_interaction_manager.h"
#include "dogs/model/dog_model.h"
#include "dogs/view/needs/petting_charge_stub.h"
#include "engine/core/log/log.h"
#include "engine/core/run/clock.h"
#include "engine/scene/drawing/alpha_group.h"
#include "ui/layout/glide.h"
#include "ui/layout/way_below.h"
#include "ui/ongoing_show.h"
#include "world/model/map_manager.h"
#include "world/view/interfaces/i_furniture_item_view.h"
#include "world/view/view_constants.h"

namespace {

constexpr float LeastShownGain = 0.01f;
constexpr float HeartsPerStrength = 25;  // a second
constexpr Rect Face{-80, 40, 160, 200};  // over its place, whether it sits or sleeps
constexpr float RoomAtEdge = 440;        // below the bubbles there, down to the HUD's bar
constexpr float HeartOpenTime = 1.5f, HeartShownTime = 2.3f, GainShownTime = 1.2f;

}  // namespace

// --- life

void DogView::Initialise(Container& container) {
  DogViewBase::Initialise(container);
  _mapManager = &container.Get<MapManager>();
  // Has to be found before OnCreate, where SetUpBubble subscribes to it.
  _marker = _thoughtBubbleParent->Owner().Get<ScreenEdgeMarker>();
}

void DogView::OnCreate() {
  SetUpLoyalty();
  DogViewBase::OnCreate();
  SetUpBubble();
  FollowDog();
  SetGridPosition(_dog->CurrentGridPosition());
}

void DogView::SetUpLoyalty() {
  if (!_loyalty) return;
  _loyalty->Owner().SetActive(false);
  // The heart and the bubble exclude each other: the check hides the bubble while the heart shows,
  // and runs again on closing to bring back a wish that still holds.
  _loyalty->OnOpening.Add<&DogView::CheckBubbleDisplayState>(*this);
  _loyalty->OnClosed.Add<&DogView::CheckBubbleDisplayState>(*this);
  _loyalty->SetTitle(_dog->Description->ID);
}

void DogView::SetUpBubble() {
  _dog->OnDesireChanged.Add(*this, [this](DogDesireState, DogDesireState) { CheckBubbleDisplayState(); });
  _dog->DesireActive.OnValueUpdated.Add(*this, [this](bool, bool) { CheckBubbleDisplayState(); });
  _desireBubble->OnButtonTap.Add<&DogView::HandleBubbleTapped>(*this);
  _marker->OnPlaced.Add<&DogView::HandleBubblePlaced>(*this);
  _desireBubble->Owner().GetInChildren<GuidanceTarget>()->OverrideID(
      GuidanceTargetID(GuidanceTargetName::DOG_VIEW_TAP, _dog->ID));
  // The events above tell of later changes, so the wish that the model already has is shown by
  // hand.
  SetAlertStatus(_dog->DesireActive ? _dog->CurrentDesire() : DogDesireState::None);

  if (!_desireEventFood) return;
  // The event food sign follows its own flag and bypasses _shownDesire, so it can be switched on
  // beside another wish.
  ObservableBool& isWanted = _dog->ShouldShowEventFoodDesireDisplay;
  _desireEventFood->SetActive(isWanted);
  isWanted.OnValueUpdated.Add(*this, [this](bool, bool isShown) { _desireEventFood->SetActive(isShown); });
}

void DogView::FollowDog() {
  _dog->OnCurrentPlayItemChanged.Add<&DogView::HandlePlayItemChanged>(*this);
  _dog->OnVelocityChanged.Add<&DogView::HandleVelocityChanged>(*this);
  _dog->OnCurrentPositionChanged.Add<&DogView::HandlePositionChanged>(*this);
  GetContainer().Get<DogInteractionManager>().OnAffectionAction.Add<&DogView::HandleAffectionAction>(*this);
}

void DogView::HandleOnSkeletonLoaded() {
  // Fits the crown to the size of this dog's head: a height of 100 becomes 80 at a bone scale of
  // 0.8. The absolute value keeps a mirrored bone from turning it upside down. The result replaces
  // the old position, so a second run would scale it again.
  if (const auto head = SkeletonInstance() ? SkeletonInstance()->Bone(_headFollower->Bone) : std::nullopt)
    _crown->SetLocalPosition(Vector2(_crown->LocalPosition()) * std::abs(head->Scale().y));
  // ShowPlayItem ignores toys while there is no skeleton, so one given before loading ended is
  // fetched from the model now.
  ShowPlayItem(_dog->CurrentPlayItem().InventoryItem);
  DogViewBase::HandleOnSkeletonLoaded();
}

void DogView::SetTouchable(bool isTouchable) { Owner().GetOrAdd<AlphaGroup>().SetDeaf(!isTouchable); }

// --- its toy

void DogView::HandlePlayItemChanged(const InventoryItem& item, Maybe<const DogItem>) {
  // An empty item makes the base view take the toy away.
  ShowPlayItem(_dog->HasPlayItem() ? item : InventoryItem());
}

void DogView::ShowPlayItem(const InventoryItem& item) {
  if (SkeletonInstance()) SetAnimationItem(item);
}

// --- its place

void DogView::SetGridPosition(Vector2Int cell) {
  // Half the x that cell 1, 1 has in the world: if that is 100, the dog stands 50 further right
  // than the cell's own position.
  const Vector2 halfGridOffset{_mapManager->GetWorldPosition(1, 1).x / 2, 0};
  _renderSortPosition = cell;
  SetViewPosition(_mapManager->GetWorldPosition(cell.x, cell.y) + halfGridOffset);
  UpdateSortingOrder();
}

void DogView::HandlePositionChanged(Vector2 from, Vector2 to, Maybe<const FurnitureLocation>, int32_t) {
  const Vector2 place = _mapManager->GetWorldPosition(to);
  // Moves without velocity are placements rather than steps and don't count, or the paws would
  // race after a jump. Several moves in one frame add up.
  if (_dog->Velocity() != Vector2()) _walked += Distance(_mapManager->GetWorldPosition(from), place);
  // Sorting needs whole cells, so a dog at x 2.6 is sorted as if in column 3.
  _renderSortPosition = {RoundToInt(to.x), RoundToInt(to.y)};
  SetViewPosition(place);
  UpdateSortingOrder();
}

void DogView::SetPositionOnFurniture(Handle<FurnitureLocation> furnitureLocation,
                                     Handle<IFurnitureItemView> furnitureItemView, int32_t spotID) {
  // Without furniture the dog stays where it is and its model is told that it sits on none.
  if (!furnitureLocation || !furnitureItemView) {
    _dog->FurnitureInstanceID = 0;
    return;
  }
  Vector2 place = _mapManager->GetWorldPosition(furnitureLocation->Position.x, furnitureLocation->Position.y);
  const std::vector<Handle<Object>> spots = furnitureItemView->DogSpots();
  // An index outside the list leaves the dog at the furniture's own position, and the model keeps
  // its furniture. An empty entry within the list uses that position too, but also clears the
  // furniture from the model.
  if (spotID >= 0 && spotID < std::ssize(spots)) {
    if (spots[spotID]) {
      place = spots[spotID]->Position();
    } else {
      Log::Warning(Format("Invalid FurnitureItemView Missing dogSpots: {0}", {furnitureItemView->ToString()}));
      _dog->FurnitureInstanceID = 0;
    }
  }
  // Sorted by the furniture's position rather than by the spot's, so the dog is layered with the
  // piece it lies on.
  _renderSortPosition = furnitureLocation->SortPosition();
  SetViewPosition(place);
  UpdateSortingOrder();
}

int32_t DogView::SortOrder() const {
  return ViewConstants::CalcSortOrder(_renderSortPosition, ViewConstants::FurnitureRenderOrder::Dog);
}

void DogView::UpdateSortingOrder() { SetOrder(SortOrder()); }

// The side view faces left.
void DogView::HandleVelocityChanged(Vector2, Vector2 to) {
  // Straight down or standing still shows the front. Straight up, as 0, 1, takes the side view
  // turned right, and -1, 0 the side view as drawn.
  const bool isFromFront = to.x == 0 && to.y <= 0;
  SetAnimation(isFromFront ? DogAnimations::StandFrontWalk : DogAnimations::StandSideWalk, true, true);
  SetAnimationFlipped(!isFromFront && to.x >= 0);
}

// Its paws keep step with the way that it has really made.
void DogView::OnLateUpdate() {
  // Reading and clearing in one step starts the next frame at zero, so the paws stop when no move
  // comes. A way of 10 in 0.02 s gives a ground speed of 500.
  const float walked = std::exchange(_walked, 0);
  if (const Maybe<Skeleton> skeleton = SkeletonInstance())
    skeleton->SetGroundSpeed(walked > 0 && Clock::Delta() > 0 ? walked / Clock::Delta() : 0);
}

// --- its bubble

DogDesireState DogView::CurrentDogState() const { return _dog->CurrentDesire(); }

void DogView::SetIsInYarn(bool isInYarn) {
  DogViewBase::SetIsInYarn(isInYarn);
  // This also clears _shownDesire, so an emote that ends later finds no wish to bring back.
  if (isInYarn) SetBubbleShow(nullptr);
}

void DogView::SetHideBubble(bool hideBubble) {
  _hideBubble = hideBubble;
  CheckBubbleDisplayState();
}

void DogView::UnFocus(Callback<> onZoomComplete) {
  _focussed = false;
  onZoomComplete();
}

void DogView::CheckBubbleDisplayState() {
  const bool isHeartShowing = _loyalty && _loyalty->Showing();
  // Every condition must hold at once. The wish is read from the model anew each time, so callers
  // needn't pass on what has changed.
  const bool mayShow = _dog->DesireActive && !isHeartShowing && !_dog->InteractionDisabled() && !_hideBubble;
  SetAlertStatus(mayShow ? _dog->CurrentDesire() : DogDesireState::None);
}

void DogView::SetAlertStatus(DogDesireState state) {
  // Focus and yarn are checked here rather than in the caller, so they also hold for the direct
  // call from SetUpBubble.
  SetBubbleShow(_focussed || IsInYarn() ? nullptr : DesireObject(state));
}

Handle<Object> DogView::DesireObject(DogDesireState state) const {
  switch (state) {
    case DogDesireState::WantsStory:
      return _desireStory;
    case DogDesireState::WantsPetting:
      return _desirePet;
    case DogDesireState::WantsFood:
      return _desireFood;
    case DogDesireState::WantsToy:
      return _desireItem;
    case DogDesireState::WantsGreeting:
      return _desireGreet;
    case DogDesireState::CollectLoyalty:
      return _desireLoyaltyCollection;
    default:
      return nullptr;
  }
}

// A bubble that stays isn't hidden in between, or it would pop up anew.
void DogView::SetBubbleShow(const Handle<Object>& desire) {
  if (_shownDesire && _shownDesire != desire) _shownDesire->SetActive(false);
  _shownDesire = desire;
  if (desire) desire->SetActive(true);
  // Set even when the wish is unchanged, because PlayEmoteAt hides this parent without touching
  // _shownDesire and relies on this call to show it again.
  _thoughtBubbleParent->Owner().SetActive(static_cast<bool>(desire));
}

// Of the bubbles at one side of the screen, that of the nearest dog lies on top. Those below it aren't seen.
void DogView::HandleBubblePlaced(ScreenEdgeMarker::Placement placement) {
  using enum ScreenEdgeMarker::Side;
  if (!_attentionSortingGroup) return;
  // One above the dog's own order, so its body doesn't hide the bubble.
  if (placement.Where == OnScreen) _attentionSortingGroup->Order = SortOrder() + 1;
  if (placement.Where == Left || placement.Where == Right) {
    // Nearer dogs get the higher order: a distance of 300 gives -300, which lies over -900.
    _attentionSortingGroup->Order = -ToInt(placement.Distance);
    MoveBubbleBelowFaces();
  }
  const auto covers = [this](const Object* other) {
    const Handle<DogView> view = other->Get<DogView>();
    return view && view->CoversBubbleOf(*this);
  };
  // The children include this dog, but equal orders never cover, so it can't hide its own bubble.
  // Two bubbles of equal order both stay visible.
  const bool isSeen = placement.Where == OnScreen || std::ranges::none_of(Owner().Parent()->Children(), covers);
  // Fading leaves the object active, so a bubble that isn't seen still counts in CoversBubbleOf
  // and can hide those below it.
  _attentionSortingGroup->Owner().GetOrAdd<AlphaGroup>().Alpha = isSeen ? 1 : 0;
}

// Whoever is there comes before whoever isn't.
void DogView::MoveBubbleBelowFaces() {
  Rect bubble = _thoughtBubbleParent->WorldBounds();
  bubble.x = _desireBubble->Owner().Position().x - bubble.width / 2;  // it keeps beside the HUD's buttons
  _facesInView.clear();
  // Face is relative to the dog's place: a dog at 500, 300 blocks x from 420 to 580 and y from 340
  // to 540.
  for (const Object* other : Owner().Parent()->Children())
    if (const Handle<DogView> view = other->Get<DogView>(); view && view->IsOnScreen())
      _facesInView.push_back({other->Position().x + Face.x, other->Position().y + Face.y, Face.width, Face.height});
  Object& marker = _thoughtBubbleParent->Owner();
  const float way = WayBelow(bubble, _facesInView);
  // If the way down is as long as the room or longer, the goal is 0 and the bubble stays at its
  // height. The room shrinks with the marker: at scale 0.5 it is 220. _bubbleAside carries the
  // glide on from call to call.
  _bubbleAside = Glide(_bubbleAside, {0, way < RoomAtEdge * marker.LocalScale().y ? -way : 0});
  // The shift is added to the place the marker has just been given, so this belongs in the
  // OnPlaced handler and must run once for each placing.
  marker.SetPosition(marker.Position() + Vector3{0, _bubbleAside.y, 0});
}

bool DogView::CoversBubbleOf(const DogView& other) const {
  constexpr float CloudWidth = 220;
  const Object& bubble = _thoughtBubbleParent->Owner();
  if (!bubble.IsActive() || _attentionSortingGroup->Order <= other._attentionSortingGroup->Order) return false;
  const float apart = Distance(_desireBubble->Owner().Position(), other._desireBubble->Owner().Position());
  // The width follows the scale of the covering bubble: at 0.5, buttons less than 110 apart
  // overlap.
  return apart < CloudWidth * bubble.LocalScale().y;
}

void DogView::HandleBubbleTapped(IButtonView&) {
  if (IsOnScreen())
    TriggerDogClick(*this);
  else
    OnMoveToDogRequested();
}

Handle<RectTransform> DogView::GetAffectionUIRect() {
  // Searched by name once and then kept, so the template needs an object called AffectionUI.
  if (!_affectionUI) _affectionUI = Owner().FindDeep("AffectionUI")->GetRect();
  return _affectionUI;
}

// --- its answers

void DogView::HandleAffectionAction(const AffectionEventParams& affection) {
  // The manager reports affection for any dog, so each view picks out its own by ID. A gain of 0
  // is silent, and one of 0.005 is heard but shows no number.
  if (affection.LoyaltyPerMinGain == 0 || affection.Dog.ID != _dog->ID) return;
  if (_audioInterface) _audioInterface->PlayOneShot("event:/SFX/Rewards/ReceiveAffection");
  if (affection.LoyaltyPerMinGain >= LeastShownGain)
    PlayAffectionValueTextAnimation(affection.LoyaltyPerMinGain, affection.Crit);
}

void DogView::PlayAffectionValueTextAnimation(float gain, const std::vector<FavoriteMapItem>& crit) {
  _gainValueText->SetText("+" + ShownNumber(gain, "#,0.#"));
  HoldGuidesBack(GainShownTime);
  PlayCrit(crit);
}

void DogView::PlayCrit(const std::vector<FavoriteMapItem>& crit) {
  constexpr std::string_view Clips[] = {"AffectionValue@ShowNormal", "AffectionValue@ShowCritical1",
                                        "AffectionValue@ShowCritical2", "AffectionValue@ShowCritical3"};
  // The count of favorites picks the clip: none plays ShowNormal, two play ShowCritical2, and
  // three or more share the last one.
  _gainAnimation->Play(Clips[std::min(crit.size(), std::size(Clips) - 1)]);
}

void DogView::PlayAffectionGainParticles(float strength) {
  if (!_affectionParticles) return;
  _affectionParticles->Rate = strength * HeartsPerStrength;
  _affectionParticles->Play();
}

void DogView::SetDuringPettingParticlesRate(float rate) {
  if (rate <= 0) return _duringPettingParticles->Stop();
  // Called again with a new rate, it must not restart particles that are already coming.
  if (!_duringPettingParticles->IsComing()) _duringPettingParticles->Play();
  _duringPettingParticles->Rate = rate;
}

void DogView::ShowStroke(float share, float seconds) {
  if (!_stroke) return;
  // The timer takes what is left: a share of 0.25 sets it to 0.75.
  _stroke->Owner().GetInChildren<PettingChargeStub>()->SetTimerFrac(1 - share);
  _stroke->ShowFor(seconds);
}

void DogView::HoldGuidesBack(float seconds) const {
  if (const auto show = GetContainer().Find<OngoingShow>()) show->Last(seconds);
}

void DogView::PlayLoyaltyCollectionAnimation(float from, float to, float max) {
  if (_audioInterface) _audioInterface->PlayOneShot("event:/SFX/Rewards/ReceiveLoyalty");
  if (_loyaltyParticles) _loyaltyParticles->Play();
  if (!_loyalty) return;
  // Held for longer than HeartOpenTime, so that no guide cuts in while the heart is up.
  HoldGuidesBack(HeartShownTime);
  _loyalty->SetLoyalty(from, max);
  // The heart starts at the old value and moves on in the callback. The end is capped: from 80 to
  // 120 with a max of 100 stops at 100.
  _loyalty->ShowFor(HeartOpenTime, {*this, [=, this] { _loyalty->UpdateLoyalty(from, std::min(to, max), max); }});
}

// The emote takes the bubble's place, which comes back if there still is a wish to show.
void DogView::PlayEmoteAt(std::string_view emoteName) {
  if (!_dogStateEmoteView) return;
  Object& bubble = _thoughtBubbleParent->Owner();
  if (!bubble.IsActiveSelf()) return _dogStateEmoteView->PlayEmoteAt(emoteName);
  bubble.SetActive(false);
  // _shownDesire is read when the emote ends, not when it starts, so a wish that changed meanwhile
  // comes back in its new form.
  _dogStateEmoteView->PlayEmoteAt(emoteName, {*this, [this] { SetBubbleShow(_shownDesire); }});
}

void DogView::PlayPettingTutorial() {
  if (_pettingTutorial) _pettingTutorial->PlayFirst();
}

void DogView::RunShortAudio(DogAnimations animation) {
  if (_audioInterface) _audioInterface->PlayDogSFX(_dog->ID, animation, *_audioEmitter);
}
