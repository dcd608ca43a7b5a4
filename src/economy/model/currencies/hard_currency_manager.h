#pragma once
#include <cstdint>
#include <string>

#include "engine/core/run/container.h"

class GameCurrencies;
class IAnalytics;
class PlatformServer;

// The one way to spend gems. App-wide; it queues no save.
//
//   if (_hardCurrencyManager.CanAfford(price)) _hardCurrencyManager.SpendHC(price, "Speedup Crafting");
class HardCurrencyManager : public Tracked {
 public:
  explicit HardCurrencyManager(Container& container);

  bool CanAfford(int32_t requiredHCAmount) const;
  void SpendHC(int32_t amount, const std::string& purpose);  // more than there is: InvalidOperationError

 private:
  GameCurrencies& _currencies;
  IAnalytics& _analytics;
  PlatformServer& _platformServer;
};
