/*
 * Turns a pool of reward threads into prizes: a thread gives either its whole list to choose from
 * or one weighted draw. A single generator, made from the seed, passes through the threads in
 * order, so the same pool, performance, seed and item counts bring the same prizes again.
 */
#include "livestream/model/play/live_stream_reward_calculator.h"

#include "economy/model/inventory_manager.h"
#include "engine/core/log/log.h"
#include "utility/values/random_extensions.h"

std::vector<RewardedThread> LiveStreamRewardCalculator::GetRewardsForStreamCompletion(const LiveStreamRewardPool& pool,
                                                                                      int32_t performance,
                                                                                      int32_t seed) const {
  Random random(seed);
  std::vector<RewardedThread> rewards;
  for (const LiveStreamRewardThread& thread : pool.RewardThreads) {
    // Goals count from 0 and performance is how many were reached: with 2, goals 0 and 1 pay and
    // goal 2 does not. A skipped thread takes no number from the generator.
    if (thread.GoalToBeMet >= performance) continue;
    std::vector<InventoryItem> items = GambleThread(thread, random);
    if (!items.empty()) rewards.push_back({thread.PlayerSelects, std::move(items), thread.GoalToBeMet});
  }
  return rewards;
}

std::vector<InventoryItem> LiveStreamRewardCalculator::GambleThread(const LiveStreamRewardThread& thread,
                                                                    Random& random) const {
  std::vector<InventoryItem> items;
  if (thread.PlayerSelects) {
    for (const LiveStreamRewardWeighting& reward : thread.Rewards) items.emplace_back(reward.ID, reward.Quantity);
  } else if (thread.Rewards.empty()) {
    Log::Warning("Tried to pick using empty weights list");
  } else {
    const auto& drawn = thread.Rewards[RandomExtensions::WeightedRandomIndex(random, GenerateWeights(thread.Rewards))];
    // An empty entry takes part in the draw with its own weight; when it wins, the thread brings
    // no prize.
    if (!drawn.IsEmpty()) items.emplace_back(drawn.ID, drawn.Quantity);
  }
  return items;
}

std::vector<float> LiveStreamRewardCalculator::GenerateWeights(
    const std::vector<LiveStreamRewardWeighting>& rewards) const {
  std::vector<float> weights;
  for (const LiveStreamRewardWeighting& reward : rewards) weights.push_back(GetWeightForItem(reward.Weight, reward.ID));
  return weights;
}

float LiveStreamRewardCalculator::GetWeightForItem(int32_t weight, std::string_view id) const {
  // A weight of 10 stays 10 for an item the player lacks and falls to 2 when four are owned. The 1
  // keeps the divisor above zero.
  return static_cast<float>(weight) / (static_cast<float>(_inventory.GetItemCount(id)) + 1);
}
