/*
 * Pays a random pool reward in two stages: TryHandleReward first has the pool table loaded, then
 * RewardRandomPool gives each entry that GetReward draws. The reward's count travels along as a
 * multiplier on the drawn amounts. Each entry returns to the reward manager as a reward of its
 * own.
 */
#include "economy/model/gacha/random_pool_reward_handler.h"

#include <algorithm>

#include "content/tables/database_manager.h"
#include "engine/core/log/log.h"

RandomPoolRewardHandler::RandomPoolRewardHandler(Container& container)
    : _rewardManager(container.Get<IRewardManager>()), _databaseManager(container.Get<DatabaseManager>()) {}

bool RandomPoolRewardHandler::TryHandleReward(const RewardBundleItem& rewardItem,
                                              const IRewardManager::Display& rewardDisplayParams,
                                              const Callback<>& onRewardedCallback) {
  if (rewardItem.RewardType != RewardTypes::RandomPool) return false;
  // Captures copies of the item, the display and the callback, so the draw doesn't lean on the
  // caller's references if the load ends after this call.
  const auto draw = [=, this] {
    RewardRandomPool(rewardItem.ItemID, rewardItem.ItemCount, rewardDisplayParams);
    onRewardedCallback();
  };
  _databaseManager.RandomPoolRewards.EnsureAssetLoaded({*this, draw});
  // Means that the reward is taken, not that it is already paid; the callback marks that moment.
  return true;
}

void RandomPoolRewardHandler::RewardRandomPool(std::string_view randomPoolID, int32_t quantMult,
                                               const IRewardManager::Display& rewardDisplayParams) {
  for (const RewardBundleItem& entry : GetReward(randomPoolID, quantMult))
    _rewardManager.GiveReward(entry, rewardDisplayParams);
}

std::vector<RewardBundleItem> RandomPoolRewardHandler::GetReward(std::string_view randomPoolID,
                                                                 int32_t quantMult) const {
  const auto pool = _databaseManager.RandomPoolRewards.GetItemSynchronous(randomPoolID);
  if (!pool) {
    Log::Warning(Format("Unable to find Random Pool ID : {0}", {randomPoolID}));
    return {};
  }
  std::vector<RewardBundleItem> entries = pool->GetRewardsFromPool();
  // One draw is scaled, not repeated: 3 of an item with a multiplier of 2 become 6. The product is
  // made in 64 bits, so 2,000,000,000 times 2 is clamped to INT32_MAX instead of overflowing.
  for (RewardBundleItem& entry : entries)
    entry.ItemCount =
        static_cast<int32_t>(std::clamp<int64_t>(int64_t{entry.ItemCount} * quantMult, INT32_MIN, INT32_MAX));
  return entries;
}
