#pragma once
#include <string_view>
#include <vector>

#include "economy/model/i_reward_manager.h"
#include "economy/model/rewards/i_reward_handler.h"
#include "engine/core/run/container.h"

class DatabaseManager;
class MaterialGachaGenerator;

// Opens a box of materials at the moment it is paid: one box, whatever the reward's count. Unless the giver asks for
// something other than a parcel, the player sees it as its chest.
//
//   _rewardManager.GiveReward(RewardTypes::MaterialGacha, "GOLD_CHEST", 1);
class MaterialGachaRewardHandler : public Tracked, public IRewardHandler, public IInitializable {
 public:
  explicit MaterialGachaRewardHandler(Container& container);

  void Initialize() override { _rewardManager.RegisterRewardHandler(*this); }
  bool TryHandleReward(const RewardBundleItem& rewardItem, const IRewardManager::Display& rewardDisplayParams,
                       const Callback<>& onRewardedCallback) override;

  // Answers with what it has given.
  std::vector<RewardBundleItem> RewardGachaBoxDirect(std::string_view boxID,
                                                     IRewardManager::Display rewardDisplayParams = {});

 private:
  IRewardManager& _rewardManager;
  const MaterialGachaGenerator& _generator;
  const DatabaseManager& _databaseManager;
};
