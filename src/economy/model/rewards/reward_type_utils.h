#pragma once
#include "content/rows/rewards/reward_types.h"

namespace RewardTypeUtils {

// Coins and gems are what they are; all other rewards say of what.
constexpr bool RequiresItemID(RewardTypes type) {
  return type != RewardTypes::HC && type != RewardTypes::SC && type != RewardTypes::DonationSCM;
}

}  // namespace RewardTypeUtils
