#pragma once
#include <optional>

#include "content/rows/rewards/reward_bundle_item.h"
#include "economy/model/rewards/reward_display_params.h"
#include "engine/core/run/callback.h"

// Takes over rewards of the kinds it knows, once it is registered with the IRewardManager. It must be Tracked.
struct IRewardHandler {
  virtual ~IRewardHandler() = default;

  // True: it pays the reward, has it shown and runs the callback itself.
  virtual bool TryHandleReward(const RewardBundleItem& rewardItem,
                               const std::optional<RewardDisplayParams>& rewardDisplayParams,
                               const Callback<>& onRewardedCallback) = 0;
};
