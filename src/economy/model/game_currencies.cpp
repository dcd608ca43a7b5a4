/*
 * Keeps both currency amounts as observables and passes their changes on as events. Setting and
 * incrementing both end in the static Set, which refuses negative amounts before anything is
 * stored. The coin cap stands apart as a plain number with its own event, and changing it leaves
 * the coins alone.
 */
#include "economy/model/game_currencies.h"

#include <utility>

#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/core/run/tell.h"
#include "engine/core/values/values.h"

GameCurrencies::GameCurrencies() {
  _softCurrency.OnValueUpdated.Add(*this, [this](int32_t before, int32_t now) { Tell(OnSCUpdated, before, now); });
  _hardCurrency.OnValueUpdated.Add(*this, [this](int32_t before, int32_t now) { Tell(OnHCUpdated, before, now); });
}

void GameCurrencies::Set(ObservableInt& currency, int32_t amount) {
  if (amount < 0) throw InvalidOperationError("Currency may not be set below zero.");
  currency = amount;
}

int32_t GameCurrencies::Increment(ObservableInt& currency, int32_t delta) {
  // Adding in double keeps the sum exact until ToInt brings it into range. With 5 coins, a delta
  // of -8 gives -3, so Set throws and the 5 stay.
  Set(currency, ToInt(static_cast<double>(currency) + delta));
  return currency;
}

void GameCurrencies::SetSoftCurrencyCap(int32_t cap) {
  // Only logs: with 50 coins and a cap of 30, the cap still becomes 30.
  if (cap < SoftCurrency())
    Log::Plain(
        "Tried to set cap below the current coin amount. Please ammend the coin amount first or use "
        "ForceSCCapIgnoreOverflow.");
  ForceSCCapIgnoreOverflow(cap, true);
}

void GameCurrencies::ForceSCCapIgnoreOverflow(int32_t cap, bool sendEvents) {
  const int32_t before = std::exchange(_softCurrencyCap, cap);
  if (sendEvents) Tell(OnSCCapUpdated, before, cap);
}

int32_t GameCurrencies::RemainingSCSpace() const {
  return _softCurrencyCap > SoftCurrency() ? _softCurrencyCap - SoftCurrency() : 0;
}

void GameCurrencies::Clear() {
  SetSoftCurrency(0);
  SetHardCurrency(0);
  SetSoftCurrencyCap(std::numeric_limits<int32_t>::max());
}
