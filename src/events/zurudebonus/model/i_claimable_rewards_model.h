#pragma once
#include <memory>
#include <string>
#include <vector>

#include "content/rows/rewards/reward_bundle_item.h"
#include "engine/core/run/event.h"

// A reward that can be had once, for points.
struct IClaimableReward {
  virtual ~IClaimableReward() = default;

  virtual int32_t Index() const = 0;
  virtual float Price() const = 0;
  virtual bool IsSoldout() const = 0;    // as it is now,
  virtual bool CanPurchase() const = 0;  // and so is this
  virtual const RewardBundleItem& Reward() const = 0;
  virtual const std::string& RewardNameID() const = 0;
  virtual const std::string& RewardIconBundleID() const = 0;
  virtual const std::string& RewardIconSpriteName() const = 0;
};

// What a window of such rewards reads.
struct IClaimableRewardsModel {
  virtual ~IClaimableRewardsModel() = default;

  Event<int32_t> OnClaimableItemUpdated;  // its claim has been recorded

  virtual bool TryPurchaseClaimableItem(int32_t index) = 0;
  virtual std::vector<std::unique_ptr<IClaimableReward>> GetClaimableItems() const = 0;
  virtual int32_t GetClaimableItemCount() const = 0;
};
