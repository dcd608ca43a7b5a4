#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "economy/model/rewards/reward_display_params.h"
#include "economy/model/rewards/reward_item_params.h"

// Rewards that are shown together. In a PriorityQueue openings come before small rewards.
struct RewardDisplayPayload {
  ::RewardDisplayParams RewardDisplayParams;
  std::vector<std::shared_ptr<RewardItemBaseParams>> RewardItemParams = {};

  int32_t Priority() const { return RewardDisplayParams.DisplayType == RewardDisplayTypes::SMALL ? 10 : -10; }
};
