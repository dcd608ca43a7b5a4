/*
 * Sets the soft currency cap from the table row of the sanctuary's level, when asked and again
 * whenever the level changes. The row arrives through a callback, so the new cap needn't be in
 * force when UpdateCap returns.
 */
#include "economy/model/currencies/currency_cap_manager.h"

#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"

CurrencyCapManager::CurrencyCapManager(Container& container)
    : _currencies(container.Get<GameServerData>().Currencies),
      _sanctuaryData(container.Get<GameServerData>().SanctuaryData),
      _databaseManager(container.Get<DatabaseManager>()) {
  _sanctuaryData.Level.OnValueUpdated.Add(*this, [this](int32_t, int32_t) { UpdateCap(); });
}

// A level without a row, or without a cap of its own, leaves it as it is.
void CurrencyCapManager::UpdateCap() {
  _databaseManager.SanctuaryLevels.GetItemAsync(ToText(_sanctuaryData.Level.Value()),
                                                {*this, [this](Maybe<const SanctuaryLevel> level) {
                                                   // A BaseSCCap of 0 means that the row names no cap,
                                                   // not that the purse holds nothing.
                                                   if (level && level->BaseSCCap != 0)
                                                     _currencies.SetSoftCurrencyCap(level->BaseSCCap);
                                                 }});
}
