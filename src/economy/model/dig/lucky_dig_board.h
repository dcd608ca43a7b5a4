#pragma once
#include <array>
#include <cstdint>
#include <optional>
#include <vector>

#include "content/rows/rewards/reward_bundle_item.h"
#include "engine/core/run/container.h"
#include "engine/core/values/random.h"

class DatabaseManager;
class DogData;
class DonationCoinManager;
struct LuckyDiggingData;

// What lies in the six spots on one day, and which of them each dig finds. All of it follows from the day's seed.
//
//   board.GenerateRewards();  // the tables of the dig and of the bundles are loaded
//   const RewardBundleItem& found = board.Reward(board.GetRewardOrder()[digsSoFar]);
class LuckyDigBoard {
 public:
  static constexpr int32_t REWARD_COUNT = 6;
  using Order = std::array<int32_t, REWARD_COUNT>;  // a spot may come several times, or never

  LuckyDigBoard(Container& container, int32_t seed);

  void GenerateRewards();  // again after each dig: an outfit that was found makes way for something else
  const RewardBundleItem& Reward(int32_t index) const { return _rewards.at(index); }
  const Order& GetRewardOrder();  // by the weights at the first call

 private:
  enum SeedKey : int32_t { SlotParams0, SlotOrder = SlotParams0 + REWARD_COUNT, DigOrder, SeedCount };
  using Rows = std::vector<const LuckyDiggingData*>;

  const LuckyDiggingData& RowOrReplacement(const LuckyDiggingData& row, const Rows& rows) const;
  RewardBundleItem GenerateRewardItem(const LuckyDiggingData& row, int32_t spot) const;
  RewardBundleItem DrawFromBundle(const LuckyDiggingData& row, int32_t spot) const;
  RewardBundleItem CoinsOf(int32_t minutes) const;
  Random VaultedRandom(int32_t key) const { return Random(_seedVault.at(key)); }

  const DatabaseManager& _databaseManager;
  const DogData& _dogData;
  const DonationCoinManager& _donationCoinManager;
  std::array<int32_t, SeedCount> _seedVault{};
  std::array<RewardBundleItem, REWARD_COUNT> _rewards;
  std::array<int32_t, REWARD_COUNT> _rewardWeights{};
  std::optional<Order> _digOrder;
};
