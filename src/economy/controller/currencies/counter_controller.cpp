/*
 * Passes a score on only while a view is registered and the counter isn't held; the subclasses say
 * which balance counts and how it is drawn.
 */
#include "economy/controller/currencies/counter_controller.h"

#include "app/state/game_server_data.h"

CounterController::CounterController(Container& container)
    : _gameCurrencies(container.Get<GameServerData>().Currencies) {}

void CounterController::RegisterView(Handle<IScoreView> view) {
  _view = std::move(view);
  SetImmediate(*_view);
  _view->OnPurchaseCurrencyRequested.Add(*this, [this] { OnPurchaseCurrencyRequested(); });
}

void CounterController::UpdateScore(int32_t score) const {
  if (_view && !_isHeld) Update(*_view, score);
}

void CounterController::ShowAtOnce() const {
  if (_view && !_isHeld) SetImmediate(*_view);
}

void CounterController::Hold(bool isHeld) {
  _isHeld = isHeld;
  // Changes during a hold are dropped, not queued, so letting go compares the view with the
  // balance and catches up in one step.
  if (_view && _view->ScoreValue() != Balance()) UpdateScore(Balance());
}
