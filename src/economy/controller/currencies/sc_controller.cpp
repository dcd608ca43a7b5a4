/*
 * Binds the shared counter to soft currency, whose cap goes to the view along with each score.
 */
#include "economy/controller/currencies/sc_controller.h"

#include "economy/model/game_currencies.h"

void SCController::SetupController() {
  _gameCurrencies.OnSCUpdated.Add(*this, [this](int32_t, int32_t balance) { UpdateScore(balance); });
  // A new cap redraws the counter at once instead of going through UpdateScore; a held counter
  // skips this too.
  _gameCurrencies.OnSCCapUpdated.Add(*this, [this](int32_t, int32_t) { ShowAtOnce(); });
}

int32_t SCController::Balance() const { return _gameCurrencies.SoftCurrency(); }

void SCController::SetImmediate(IScoreView& view) const {
  view.SetScoreImmediate(Balance(), _gameCurrencies.SoftCurrencyCap());
}

void SCController::Update(IScoreView& view, int32_t score) const {
  view.UpdateScore("SC", score, _gameCurrencies.SoftCurrencyCap());
}
