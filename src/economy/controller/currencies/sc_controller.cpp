#include "economy/controller/currencies/sc_controller.h"

#include "app/state/game_server_data.h"

SCController::SCController(Container& container) : _gameCurrencies(container.Get<GameServerData>().Currencies) {}

void SCController::SetupController() {
  _gameCurrencies.OnSCUpdated.Add(*this, [this](int32_t, int32_t balance) {
    if (_view) _view->UpdateScore("SC", balance, _gameCurrencies.SoftCurrencyCap());
  });
}

void SCController::RegisterView(Handle<IScoreView> view) {
  _view = std::move(view);
  _view->SetScoreImmediate(_gameCurrencies.SoftCurrency(), _gameCurrencies.SoftCurrencyCap());
  _view->OnPurchaseCurrencyRequested.Add(*this, [this] { OnPurchaseCurrencyRequested(); });
}
