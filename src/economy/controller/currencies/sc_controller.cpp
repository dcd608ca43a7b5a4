#include "economy/controller/currencies/sc_controller.h"

#include "app/state/game_server_data.h"

SCController::SCController(Container& container) : _gameCurrencies(container.Get<GameServerData>().Currencies) {}

void SCController::SetupController() {
  _gameCurrencies.OnSCUpdated.Add(*this, [this](int32_t, int32_t) { ShowBalance(); });
}

void SCController::ShowBalance() const {
  if (_view && !_isHeld) _view->UpdateScore("SC", _gameCurrencies.SoftCurrency(), _gameCurrencies.SoftCurrencyCap());
}

void SCController::Hold(bool isHeld) {
  _isHeld = isHeld;
  if (_view && _view->ScoreValue() != _gameCurrencies.SoftCurrency()) ShowBalance();
}

void SCController::RegisterView(Handle<IScoreView> view) {
  _view = std::move(view);
  _view->SetScoreImmediate(_gameCurrencies.SoftCurrency(), _gameCurrencies.SoftCurrencyCap());
  _view->OnPurchaseCurrencyRequested.Add(*this, [this] { OnPurchaseCurrencyRequested(); });
}
