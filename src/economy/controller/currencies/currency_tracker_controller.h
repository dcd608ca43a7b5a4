#pragma once
#include "app/controllers/controller_base.h"
#include "engine/core/run/callback.h"

class GameCurrencies;
class PlatformServer;
struct HCTransactionData;

// Tells the server how many gems a game began with, and of every gain since. What is spent reports itself.
class CurrencyTrackerController : public ControllerBase {
 public:
  explicit CurrencyTrackerController(Container& container);

  void StartController() override;

 protected:
  void SetupController() override;

 private:
  void HandleHCUpdated(int32_t before, int32_t now);
  Callback<HCTransactionData> KeepTransaction() const;

  GameCurrencies& _currencies;
  PlatformServer& _platformServer;
};
