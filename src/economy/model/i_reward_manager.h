#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>

#include "content/rows/rewards/reward_bundle_item.h"
#include "economy/model/rewards/reward_display_params.h"
#include "engine/core/run/callback.h"
#include "engine/core/run/event.h"

struct IRewardHandler;
struct RewardBundle;
struct RewardItemBaseParams;

// The one way in which the player is paid. A reward takes effect, runs its callback, queues a save and is handed on
// to be shown, in that order. One that can't be paid is logged and runs no callback.
//
//   _rewardManager.GiveReward(row.RewardItem);
//   _rewardManager.GiveReward(RewardTypes::SC, "", 5, RewardDisplayParams::None(), {*this, [this] { CountUp(); }});
class IRewardManager {
 public:
  using Display = std::optional<RewardDisplayParams>;  // none: as its handler likes, or else small

  virtual ~IRewardManager() = default;

  Event<const RewardBundle&> OnRewardBundleBeginGiven;
  Event<const RewardBundleItem&> OnRewardBundleItemBeginGiven;  // before the handlers are asked

  virtual void GiveReward(RewardTypes rewardType, const std::string& itemID, int32_t amount,
                          const Display& display = {}, const Callback<>& onRewarded = {}) = 0;
  void GiveReward(const RewardBundleItem& item, const Display& display = {}, const Callback<>& onRewarded = {}) {
    GiveReward(item.RewardType, item.ItemID, item.ItemCount, display, onRewarded);
  }

  // All entries of a bundle; the callback goes with the first.
  virtual void GiveReward(const std::string& bundleID, const Display& display = {},
                          const Callback<>& onRewarded = {}) = 0;
  virtual void GiveReward(const RewardBundle& bundle, const Display& display = {},
                          const Callback<>& onRewarded = {}) = 0;

  // One that the giver has filled in. No event is raised and no handler asked.
  virtual void GiveReward(const std::shared_ptr<RewardItemBaseParams>& reward, const RewardDisplayParams& display,
                          const Callback<>& onRewarded = {}) = 0;

  // They are asked in the order in which they came, until one takes the reward.
  virtual void RegisterRewardHandler(IRewardHandler& handler) = 0;
  virtual void DeregisterRewardHandler(IRewardHandler& handler) = 0;
};
