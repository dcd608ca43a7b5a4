#pragma once
#include <cstdint>
#include <limits>

#include "app/state/data_bucket_base.h"
#include "utility/observable/observable_object.h"

enum class Currency : int32_t { HC, SC, SanctuaryXP };

// Where the next coins come from. Only ShopItem changes anything: such coins never overfill the purse.
enum class CurrencySource : int32_t { ShopItem, CoinDonation, Cleanup };

// What the player can spend: coins (SC) and the hard currency (HC). An amount stops at the largest number;
// setting one below zero throws an InvalidOperationError, so ask first.
class GameCurrencies : public DataBucketBase {
 public:
  GameCurrencies();

  int32_t ZurudePoints = 0;           // of the bonus event
  int32_t LastHCTransaction = 0;      // as the server numbered it
  bool HCServerBalanceSetup = false;  // the server has been told the balance to begin with
  CurrencySource CollectingWay = CurrencySource::CoinDonation;

  int32_t SoftCurrency() const { return _softCurrency; }
  int32_t HardCurrency() const { return _hardCurrency; }
  void SetSoftCurrency(int32_t amount) { Set(_softCurrency, amount); }
  void SetHardCurrency(int32_t amount) { Set(_hardCurrency, amount); }
  int32_t IncrementSC(int32_t delta) { return Increment(_softCurrency, delta); }  // tells the new amount
  int32_t IncrementHC(int32_t delta) { return Increment(_hardCurrency, delta); }

  // How many coins fit into the player's purse. It isn't stored, and coins above it stay.
  int32_t SoftCurrencyCap() const { return _softCurrencyCap; }
  void SetSoftCurrencyCap(int32_t cap);
  void ForceSCCapIgnoreOverflow(int32_t cap, bool sendEvents);
  int32_t RemainingSCSpace() const;

  void Clear() override;

  // Each with the old and the new amount.
  Event<int32_t, int32_t> OnSCUpdated, OnHCUpdated, OnSCCapUpdated;

 private:
  static void Set(ObservableInt& currency, int32_t amount);
  static int32_t Increment(ObservableInt& currency, int32_t delta);

  ObservableInt _softCurrency, _hardCurrency;
  int32_t _softCurrencyCap = std::numeric_limits<int32_t>::max();
  DESCRIBE_AS("ZurudePoints", ZurudePoints, "SC", _softCurrency, "HC", _hardCurrency, "LastHCTransaction",
              LastHCTransaction, "HCServerBalanceSetup", HCServerBalanceSetup)
};
