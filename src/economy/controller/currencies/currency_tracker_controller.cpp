/*
 * Reports the opening balance of hard currency to the server and then each rise, and keeps the
 * transaction id from each answer in the shared currencies, where the next report of a gain picks
 * it up.
 */
#include "economy/controller/currencies/currency_tracker_controller.h"

#include "app/state/game_server_data.h"
#include "platform/platform_server.h"

CurrencyTrackerController::CurrencyTrackerController(Container& container)
    : _currencies(container.Get<GameServerData>().Currencies), _platformServer(container.Get<PlatformServer>()) {}

void CurrencyTrackerController::SetupController() {
  _currencies.OnHCUpdated.Add<&CurrencyTrackerController::HandleHCUpdated>(*this);
}

void CurrencyTrackerController::StartController() {
  ControllerBase::StartController();
  // The flag lives in the currencies and not here, so another controller over the same data
  // doesn't send the opening balance again.
  if (std::exchange(_currencies.HCServerBalanceSetup, true)) return;
  _platformServer.InitialiseHCBalance("GameStart", _currencies.HardCurrency(), KeepTransaction());
}

void CurrencyTrackerController::HandleHCUpdated(int32_t before, int32_t now) {
  // A fall is passed over; a rise from 50 to 80 is sent as 30.
  if (now > before) _platformServer.AddHC("Reward", now - before, _currencies.LastHCTransaction, KeepTransaction());
}

// The answer counts also when the scene has changed meanwhile.
Callback<HCTransactionData> CurrencyTrackerController::KeepTransaction() const {
  return {_currencies, [&currencies = _currencies](const HCTransactionData& reply) {
            currencies.LastHCTransaction = static_cast<int32_t>(reply.hc_transaction_id);
          }};
}
