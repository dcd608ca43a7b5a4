#pragma once
#include <vector>

#include "content/rows/rewards/reward_bundle_item.h"
#include "ui/i_view.h"

struct IRaffleView : virtual IView, virtual ICloseRequester {
  static constexpr int32_t MultiRaffleCount = 10;

  Event<> OnRaffleRequested, OnMultiRaffleRequested, OnEarnCouponsClicked;  // never while a draw plays
  Event<> OnRewardsShown;                                                   // the draw has shown its last prize

  virtual void SetRewards(std::vector<RewardBundleItem> rewards) = 0;
  virtual void SetRare(bool isRare) = 0;  // a big prize is among them
  virtual void PlayRaffleAnimation() = 0;
  virtual void ShowNotEnoughCoupons() = 0;
};
