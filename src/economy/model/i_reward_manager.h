#pragma once
#include <cstdint>
#include <string>

#include "content/rows/rewards/reward_types.h"

// The one way in which the player is paid.
class IRewardManager {
 public:
  virtual ~IRewardManager() = default;
  virtual void GiveReward(RewardTypes rewardType, const std::string& itemID, int32_t amount) = 0;
};
