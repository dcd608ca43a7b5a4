#pragma once
#include <cstdint>
#include <string_view>
#include <vector>

#include "economy/model/i_reward_manager.h"
#include "economy/model/rewards/i_reward_handler.h"
#include "engine/core/run/container.h"

class DatabaseManager;

// Pays a reward that names a random pool: one draw from each of the pool's threads.
//
//   for (const RewardBundleItem& prize : _pools.GetReward("POOL_SHED", 1)) ...
class RandomPoolRewardHandler : public Tracked, public IRewardHandler, public IInitializable {
 public:
  explicit RandomPoolRewardHandler(Container& container);

  void Initialize() override { _rewardManager.RegisterRewardHandler(*this); }
  bool TryHandleReward(const RewardBundleItem& rewardItem, const IRewardManager::Display& rewardDisplayParams,
                       const Callback<>& onRewardedCallback) override;

  std::vector<RewardBundleItem> GetReward(std::string_view randomPoolID, int32_t quantMult) const;  // pays nothing
  void RewardRandomPool(std::string_view randomPoolID, int32_t quantMult,
                        const IRewardManager::Display& rewardDisplayParams);

 private:
  IRewardManager& _rewardManager;
  DatabaseManager& _databaseManager;
};
