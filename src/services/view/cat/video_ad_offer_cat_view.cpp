/*
 * Walks the cat across the map and animates it by its state. It patrols until a tap makes it wait;
 * AnimateOut then sends it back on patrol, or through LeaveSequence, which presents the gift and
 * lets it run off. OnUpdate moves it in Patrol and Leave, and both ask for closing once it is off
 * the map.
 */
#include "services/view/cat/video_ad_offer_cat_view.h"

#include "engine/core/log/log.h"
#include "engine/core/run/clock.h"
#include "engine/scene/objects/object.h"
#include "world/view/interfaces/i_zone_view.h"

namespace {
constexpr float Reach = 256;               // from its middle, beyond which nothing of it is seen
constexpr int32_t InFrontOfDesk = 10'000;  // a sorting order
}  // namespace

Handle<IVideoAdOfferCatView> VideoAdOfferCatViewFactory::CreateVideoAdOfferCat(Callback<> tapHandler,
                                                                               Callback<> onRewardDropped) {
  const Handle<VideoAdOfferCatView> cat = VideoAdOfferCatViewPrefab.Copy(Owner()).Get<VideoAdOfferCatView>();
  cat->SetCallbacks(std::move(tapHandler), std::move(onRewardDropped));
  return cat;
}

void VideoAdOfferCatView::Initialise(Container& container) {
  _zoneView = &container.Get<IZoneView>();
  Figure::Load(container.Get<AssetSource>(), "cat", "CAT_SkeletonData",
               {*this, [this](auto figure) { ShowFigure(figure); }});
}

void VideoAdOfferCatView::SetCallbacks(Callback<> onTap, Callback<> onRewardDropped) {
  _onTap = std::move(onTap);
  _onRewardDropped = std::move(onRewardDropped);
}

void VideoAdOfferCatView::ShowFigure(std::shared_ptr<const Figure> figure) {
  if (!figure) return Log::Error("Unable to load the rig of the cat");
  SkeletonAnimation->SetFigure(std::move(figure));
  SkeletonAnimation->GetSkeleton()->SetFlipped(_moveDirection > 0);  // it is drawn facing left
  // Plays the animation of a state that was set before there was a skeleton.
  SetState(_catState);
}

void VideoAdOfferCatView::OnStart() { _startPosition = GetPosition(); }

void VideoAdOfferCatView::SetState(CatState state) {
  _catState = state;
  const Maybe<Skeleton> skeleton = SkeletonAnimation->GetSkeleton();
  if (!skeleton) return;
  if (state == CatState::Patrol) skeleton->Play(WalkAnimation);
  if (state == CatState::Wait) skeleton->Play(IdleAnimation);
  // Present is missing here because LeaveSequence plays it and waits for its end.
  if (state == CatState::Leave) skeleton->Play(RunAnimation, Repeat::Loop, Transition::Immediate);
}

void VideoAdOfferCatView::OnUpdate() {
  if (_catState == CatState::Patrol) Patrol();
  if (_catState == CatState::Leave) Run();
}

void VideoAdOfferCatView::Patrol() {
  Vector2 place = GetPosition();
  place.x += _moveSpeed * static_cast<float>(_moveDirection) * Clock::Delta();
  // With the default values, x = 1400 is (1400 - 1250) / 300 = 0.5 along the desk, so the cat is
  // lifted by 130 times the curve's middle value.
  if (_climbsDesk)
    place.y =
        _startPosition.y + _deskBoostAmount * DeskBoostCurve.At((place.x - _deskBoostDistance) / _deskBoostMargin);
  // Grows to the right: x = 1400 gives 10,000 + 2,800 = 12,800.
  if (place.x > _deskBoostDistance) SkeletonAnimation->Order = InFrontOfDesk + 2 * ToInt(place.x);
  Owner().SetPosition(place);
  // The cat may start outside the map. Without the flag it would be closed on its first step.
  if (IsOnMap())
    _hasArrivedOnMap = true;
  else if (_hasArrivedOnMap)
    OnCloseRequested();
}

void VideoAdOfferCatView::OnClick(Touch&) {
  // Further taps are ignored until the cat patrols again.
  if (_catState != CatState::Patrol) return;
  SetState(CatState::Wait);
  _onTap();
}

void VideoAdOfferCatView::AnimateOut(bool giveGift) {
  if (giveGift)
    Start(LeaveSequence());
  else
    SetState(CatState::Patrol);
}

Task VideoAdOfferCatView::LeaveSequence() {
  SetState(CatState::Present);
  // Without a skeleton there is nothing to wait for, and the gift drops at once.
  if (const Maybe<Skeleton> skeleton = SkeletonAnimation->GetSkeleton())
    co_await skeleton->Play(PresentAnimation, Repeat::Once).End();
  SetState(CatState::Leave);
  _onRewardDropped();
}

void VideoAdOfferCatView::Run() {
  Owner().SetPosition(GetPosition() + Vector2{_runSpeed * static_cast<float>(_moveDirection) * Clock::Delta(), 0});
  if (!IsOnMap()) OnCloseRequested();
}

bool VideoAdOfferCatView::IsOnMap() const {
  const Rect map = _zoneView->GetCameraBounds();
  const float x = GetPosition().x;
  // Height doesn't count. With a right edge at 2000, a cat at 2200 is still on the map (1944), one
  // at 2300 is not (2044).
  return x - Reach <= map.x + map.width && x + Reach >= map.x;
}
