/*
 * Steers a particle effect whose lifetime depends on the distance to travel and whose rate follows
 * the number of items. SetPositions must come before DefineProperties, which reads the _distance
 * measured there.
 */
#include "economy/view/currencies/item_fly_view.h"

#include <algorithm>

#include "engine/core/run/clock.h"
#include "ui/theme/icon_locator.h"

void ItemFlyView::Initialise(Container& container) { _iconLocator = &container.Get<IconLocator>(); }

void ItemFlyView::OnStart() {
  if (DoDestroySelf) Start(DestroyLater());
}

Task ItemFlyView::DestroyLater() {
  co_await Seconds(5);
  DestroySelf();
}

// A counter hides it at each change and may show it again at once: then what is in the air flies on.
void ItemFlyView::OnEnable() {
  // Hidden and shown again in frame 100, it keeps its particles; shown in frame 101, it starts
  // empty.
  if (_hiddenInFrame != Clock::FrameNumber()) _particle->Clear();
}

void ItemFlyView::OnDisable() { _hiddenInFrame = Clock::FrameNumber(); }

void ItemFlyView::SetPositions(Vector3 origin) {
  _particle->Owner().SetPosition(Vector2(origin));
  _distance = Length(Owner().ToLocal(origin));
}

void ItemFlyView::DefineProperties(int32_t count) {
  _particle->Life = _distance * lifetimePerDistance * _lifetimePerDistanceCurve.At(_distance) + _baseLifetime;
  // Capping before adding 1 keeps the largest int32_t from overflowing; below the cap, a count of
  // 3 gives a rate of 4.
  _particle->Rate = static_cast<float>(std::min(count, MostPerSecond - 1) + 1);
}

void ItemFlyView::DefineProperties(RewardTypes itemType, int32_t count) {
  _particle->Life = _distance * LifetimePerDistance + BaseLifetime;
  _particle->Rate = static_cast<float>(std::min(count, MostPerSecond));
  // Types other than these two currencies keep the picture that the particle already has.
  if (itemType == RewardTypes::HC) _particle->Picture = _iconLocator->GetSprite(InternalIcons::HC);
  if (itemType == RewardTypes::SC) _particle->Picture = _iconLocator->GetSprite(InternalIcons::SC);
}
