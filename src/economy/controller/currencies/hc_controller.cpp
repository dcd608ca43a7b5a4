#include "economy/controller/currencies/hc_controller.h"

#include "app/state/game_server_data.h"

HCController::HCController(Container& container) : _gameCurrencies(container.Get<GameServerData>().Currencies) {}

void HCController::SetupController() {
  _gameCurrencies.OnHCUpdated.Add(*this, [this](int32_t, int32_t balance) { FakeScoreUpdate(balance); });
}

void HCController::RegisterView(Handle<IScoreView> view) {
  _view = std::move(view);
  _view->SetScoreImmediate(_gameCurrencies.HardCurrency());
  _view->OnPurchaseCurrencyRequested.Add(*this, [this] { OnPurchaseCurrencyRequested(); });
}

void HCController::FakeScoreUpdate(int32_t newValue) {
  if (_view && !_isHeld) _view->UpdateScore("HC", newValue);
}

void HCController::Hold(bool isHeld) {
  _isHeld = isHeld;
  if (_view && _view->ScoreValue() != _gameCurrencies.HardCurrency()) FakeScoreUpdate(_gameCurrencies.HardCurrency());
}
