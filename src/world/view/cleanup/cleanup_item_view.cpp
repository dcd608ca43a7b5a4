/*
 * Runs one TapAction for each tap that counts, in their order, and reports the mess as clean once
 * the last one's delay has passed. Taps are ignored during a delay and after the end has begun. A
 * mess with no actions is clean at its first tap.
 */
#include "world/view/cleanup/cleanup_item_view.h"

#include "app/audio/i_audio_interface.h"
#include "engine/core/run/clock.h"
#include "engine/core/run/frame.h"
#include "world/model/map_manager.h"

void CleanupItemView::Initialise(Container& container) {
  _audioInterface = &container.Get<IAudioInterface>();
  _sprite = Owner().FindDeep("Sprite")->Get<SpriteView>();
}

void CleanupItemView::OnStart() {
  Owner().SetLocalPosition(GetContainer().Get<MapManager>().GetWorldPosition(Spot().x, Spot().y));
  _sprite->Order = SortOrder();
}

void CleanupItemView::OnClick(Touch&) {
  if (_destroying || Clock::Time() < _nextTapTime) return;
  if (TapActions.empty()) return CallOnCleanedUp();
  const TapAction& action = TapActions[_tapCount++];
  _nextTapTime = Clock::Time() + action.Delay;
  _destroying = _tapCount == TapActions.size();
  action.Event();
  if (_destroying) Frame::Tasks().After(*this, Seconds(action.Delay), [this] { CallOnCleanedUp(); });
}

void CleanupItemView::PlaySound(std::string sound) {
  if (!sound.empty()) _audioInterface->PlayOneShot(sound);
}

void CleanupItemView::CallOnCleanedUp() {
  _destroying = true;
  // The exchange lets OnCleanedUp run once, even if an action's event and the delayed task both
  // come here.
  if (!std::exchange(_isClean, true)) OnCleanedUp();
}
