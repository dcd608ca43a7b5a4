#pragma once
#include <cstdint>

#include "engine/core/run/callback.h"
#include "ui/i_view.h"

enum class DonationWindow : int32_t { Collect, Rate, CollectWithoutShop };

// The panel of the donation box. Of the empty and the capped display only the one asked for first takes effect.
struct ICoinDonationView : virtual IView, virtual ICloseRequester {
  Event<> OnAdX2Requested, OnHCX3Requested, OnCollectRequested, OnGoShopRequested;

  virtual void SetWindow(DonationWindow window) = 0;
  virtual void SetHCCost(int32_t cost) = 0;
  virtual void SetNoDonationDisplay() = 0;
  virtual void SetDonationCappedDisplay() = 0;
  virtual void HideShopButton() = 0;
  virtual void ExtraSucceeded(int32_t extraTime) = 0;  // the pool has been multiplied by this
  virtual void UpdateCoinRate(double rate, float multiplier, int32_t round) = 0;  // coins in a round of seconds
  virtual void ActiveCollectButton(bool active) = 0;
  virtual void ActiveMultiplyButtons(bool btnx2Active, bool btnx3Active) = 0;
  virtual void ActiveDoubleButtons(bool canDouble) = 0;
  virtual void UpdateAccumulatedCoin(int32_t coins) = 0;
  virtual void SlowUpdateExtraCoin(int32_t from, int32_t to, Callback<> callback) = 0;  // counts up for a second
};
