#pragma once
#include <string_view>
#include <vector>

#include "livestream/model/play/live_stream_result.h"

class InventoryManager;
class Random;

// Draws a stream's prizes. The more the player has of something, the less often it comes.
class LiveStreamRewardCalculator {
 public:
  explicit LiveStreamRewardCalculator(const InventoryManager& inventory) : _inventory(inventory) {}

  std::vector<RewardedThread> GetRewardsForStreamCompletion(const LiveStreamRewardPool& pool, int32_t performance,
                                                            int32_t seed) const;
  std::vector<InventoryItem> GambleThread(const LiveStreamRewardThread& thread, Random& random) const;  // or none
  std::vector<float> GenerateWeights(const std::vector<LiveStreamRewardWeighting>& rewards) const;
  float GetWeightForItem(int32_t weight, std::string_view id) const;

 private:
  const InventoryManager& _inventory;
};
