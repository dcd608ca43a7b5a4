/*
 * Derives the button's animation from lock, power and border, and sends a tap either to the locked
 * popup or to the button's listeners.
 */
#include "livestream/view/hud/live_stream_button_view.h"

#include "livestream/model/live_stream_level_manager.h"
#include "livestream/model/live_stream_power_level_manager.h"
#include "quests/model/unlock_manager.h"

void LiveStreamButtonView::OnStart() {
  GetContainer().Get<UnlockManager>().OnUnlock.Add(*this, [this](const std::string&) { Redraw(); });
  Redraw();
}

void LiveStreamButtonView::SetShowBorder(bool showBorder) {
  if (std::exchange(_showBorder, showBorder) != showBorder) Redraw();
}

void LiveStreamButtonView::Redraw() {
  Container& scene = GetContainer();
  const float power = scene.Get<LiveStreamPowerLevelManager>().CalculateTotalPowerLevel();
  _notificationActive = scene.Get<LiveStreamLevelManager>().IsRequiredScoreForCurrentBossMet(power);
  _locked = !scene.Get<UnlockManager>().IsUnlocked(_unlockID, false);

  // Being locked or disabled outranks the call to play, so a stream within reach shows "On" only
  // on an open button; with a border that becomes "On_Boarder".
  std::string animation = _locked || _disabled ? "Locked" : _notificationActive ? "On" : "Off";
  if (_showBorder) animation += "_Boarder";
  // Setting the animation only when its name has changed keeps a redraw from disturbing the one
  // that is playing.
  if (std::exchange(_animation, animation) != animation) _spineView->SetAnimation(_animation);
}

void LiveStreamButtonView::OnPointerClick() {
  if (!LimitClick() || _disabled) return;
  if (_locked)
    _lockedPopup->ShowFor(2);
  else
    OnButtonTap(*this);
}
