/*
 * Turns a box reward into the separate rewards drawn for it. Each drawn item goes back through the
 * same reward manager that asked this handler, so GiveReward is entered again for each item while
 * the box is still being handled. TryHandleReward is the manager's way in; RewardGachaBoxDirect
 * does the work and can also be called on its own.
 */
#include "economy/model/gacha/material_gacha_reward_handler.h"

#include "content/tables/database_manager.h"
#include "economy/model/gacha/material_gacha_generator.h"
#include "engine/core/log/log.h"

MaterialGachaRewardHandler::MaterialGachaRewardHandler(Container& container)
    : _rewardManager(container.Get<IRewardManager>()),
      _generator(container.Get<MaterialGachaGenerator>()),
      _databaseManager(container.Get<DatabaseManager>()) {}

bool MaterialGachaRewardHandler::TryHandleReward(const RewardBundleItem& rewardItem,
                                                 const IRewardManager::Display& rewardDisplayParams,
                                                 const Callback<>& onRewardedCallback) {
  if (rewardItem.RewardType != RewardTypes::MaterialGacha) return false;
  RewardGachaBoxDirect(rewardItem.ItemID, rewardDisplayParams);
  // Runs for an unknown box too, as that shows only in the log and the empty list.
  onRewardedCallback();
  return true;
}

std::vector<RewardBundleItem> MaterialGachaRewardHandler::RewardGachaBoxDirect(
    std::string_view boxID, IRewardManager::Display rewardDisplayParams) {
  const auto box = _databaseManager.MaterialGachaBoxData.GetItemSynchronous(boxID);
  if (!box) {
    Log::Error(Format("Unable to find material box {0}", {boxID}));
    return {};
  }
  // Parcel parameters are replaced whole, a title included, while SMALL or NONE reaches every
  // drawn item unchanged.
  if (!rewardDisplayParams || rewardDisplayParams->DisplayType == RewardDisplayTypes::PARCEL)
    rewardDisplayParams = RewardDisplayParams{
        .DisplayType = RewardDisplayTypes::PARCEL, .TargetID = "Chest_SkeletonData", .SkinID = box->SpineSkinID};
  const std::vector<RewardBundleItem> rewards = _generator.GetRewardsForBox(boxID);
  for (const RewardBundleItem& reward : rewards) _rewardManager.GiveReward(reward, rewardDisplayParams);
  return rewards;
}
