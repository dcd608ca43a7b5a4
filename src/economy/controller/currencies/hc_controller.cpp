/*
 * Binds the shared counter to hard currency, so that a change of balance reaches the view through
 * UpdateScore.
 */
#include "economy/controller/currencies/hc_controller.h"

#include "economy/model/game_currencies.h"

void HCController::SetupController() {
  _gameCurrencies.OnHCUpdated.Add(*this, [this](int32_t, int32_t balance) { UpdateScore(balance); });
}

// The balance itself stays as it is, so letting go of a hold would also bring the true number
// back.
void HCController::FakeScoreUpdate(int32_t newValue) { UpdateScore(newValue); }

int32_t HCController::Balance() const { return _gameCurrencies.HardCurrency(); }

void HCController::SetImmediate(IScoreView& view) const { view.SetScoreImmediate(Balance()); }

void HCController::Update(IScoreView& view, int32_t score) const { view.UpdateScore("HC", score); }
