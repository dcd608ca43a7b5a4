/*
 * Checks and spends gems: a spend lowers the local balance, logs the event and then tells the
 * server.
 */
#include "economy/model/currencies/hard_currency_manager.h"

#include "app/analytics/i_analytics.h"
#include "app/state/game_server_data.h"
#include "platform/platform_server.h"

HardCurrencyManager::HardCurrencyManager(Container& container)
    : _currencies(container.Get<GameServerData>().Currencies),
      _analytics(container.Get<IAnalytics>()),
      _platformServer(container.Get<PlatformServer>()) {}

bool HardCurrencyManager::CanAfford(int32_t requiredHCAmount) const {
  return _currencies.HardCurrency() >= requiredHCAmount;
}

void HardCurrencyManager::SpendHC(int32_t amount, const std::string& purpose) {
  // Comes first so that a spend beyond the balance fails before anything is logged or sent.
  _currencies.IncrementHC(-amount);
  _analytics.LogAnalytic("Event_Spend_HC", {{"purpose", purpose}, {"amount", ToText(amount)}});
  // The server gets the last transaction's ID, and its reply supplies the one for the next spend.
  _platformServer.SpendHC(purpose, amount, 1, _currencies.LastHCTransaction,
                          {*this, [this](const HCTransactionData& reply) {
                             _currencies.LastHCTransaction = static_cast<int32_t>(reply.hc_transaction_id);
                           }});
}
