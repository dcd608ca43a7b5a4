#pragma once
#include <vector>

#include "economy/model/i_reward_manager.h"
#include "engine/core/run/container.h"

class DatabaseManager;
class GameServerData;
class RewardPayouts;
struct RewardDisplayBus;

// A reward's way from its giver, past the handlers, to its payout and the screen. What each type of reward needs and
// does is in RewardPayouts.
class RewardManager : public Tracked, public IRewardManager {
 public:
  explicit RewardManager(Container& container);

  // From then on every reward is paid inside the call, so that what is given together is shown together.
  void LoadTables(Callback<> onLoaded);

  using IRewardManager::GiveReward;
  void GiveReward(RewardTypes rewardType, const std::string& itemID, int32_t amount, const Display& display = {},
                  const Callback<>& onRewarded = {}) override;
  void GiveReward(const std::string& bundleID, const Display& display = {}, const Callback<>& onRewarded = {}) override;
  void GiveReward(const RewardBundle& bundle, const Display& display = {}, const Callback<>& onRewarded = {}) override;
  void GiveReward(const std::shared_ptr<RewardItemBaseParams>& reward, const RewardDisplayParams& display,
                  const Callback<>& onRewarded = {}) override;
  void RegisterRewardHandler(IRewardHandler& handler) override;
  void DeregisterRewardHandler(IRewardHandler& handler) override;

 private:
  void FixAllRewardData(const std::shared_ptr<RewardItemBaseParams>& reward, const RewardDisplayParams& display);
  void GiveBundleEntries(RewardItemBaseParams& reward, const RewardDisplayParams& display);
  void FinaliseReward(const std::shared_ptr<RewardItemBaseParams>& reward, const RewardDisplayParams& display);
  void GiveRewardPayout(RewardItemBaseParams& reward);

  GameServerData& _gameServerData;
  DatabaseManager& _databaseManager;
  RewardDisplayBus& _rewardDisplayBus;
  const std::shared_ptr<RewardPayouts> _payouts;
  std::vector<Handle<IRewardHandler>> _rewardHandlers;
};
