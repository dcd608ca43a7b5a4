/*
 * Shows the total power level together with the recommended range when the view is registered, and
 * afterwards refreshes the level alone. Initialise must come before RegisterView, which reads the
 * managers stored there.
 */
#include "economy/controller/currencies/sanctuary_score_controller.h"

#include "engine/core/run/every.h"
#include "livestream/model/live_stream_level_manager.h"
#include "livestream/model/live_stream_power_level_manager.h"
#include "ui/hud/input_controller.h"

void SanctuaryScoreController::Initialise(Container& container) {
  _powerLevelManager = &container.Get<LiveStreamPowerLevelManager>();
  _levelManager = &container.Get<LiveStreamLevelManager>();
  _inputController = &container.Get<InputController>();
}

void SanctuaryScoreController::RegisterView(Handle<ISanctuaryScoreView> view) {
  _view = std::move(view);
  const auto range = _levelManager->GetCurrentRecommendedScoreRange();
  _view->SetScoreImmediate(TotalPowerLevel(), range.AutoCompleteLevel, range.MinLevel);
  _view->OnLiveStreamRequested.Add(*this, [this] { _inputController->TriggerButton(ButtonIDs::LIVESTREAM); });
}

void SanctuaryScoreController::Tick() {
  // The timer is asked before the view, so it is served on each tick even while there is nothing
  // to show.
  if (Every(1, _timer) && _view) _view->SetScore(TotalPowerLevel());
}

float SanctuaryScoreController::TotalPowerLevel() const { return _powerLevelManager->CalculateTotalPowerLevel(); }
