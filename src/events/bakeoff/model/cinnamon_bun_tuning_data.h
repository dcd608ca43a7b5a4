#pragma once
#include <string>
#include <vector>

#include "content/rows/rewards/reward_bundle_item.h"
#include "engine/core/data/text.h"
#include "shop/model/events/shared_shop_override_tuning_data.h"

// What a treat is worth when a dog is given it.
struct EventActionScore {
  std::string ActionID;  // a label
  std::string ItemID;
  int32_t Score = 0;

  std::string ToString() const { return "Action:" + ActionID + "-" + ItemID; }
  DESCRIBE(ActionID, ItemID, Score)
};

struct EventRewardTier {
  std::string SlotID;
  int32_t ScoreToClaim = 0;
  RewardBundleItem Reward, BonusReward;  // for everybody, and with the pass; either may be absent

  static bool Exists(const RewardBundleItem& reward) { return reward.RewardType != RewardTypes::Unknown; }
  std::string ToString() const {
    const auto text = [](const RewardBundleItem& reward) { return Exists(reward) ? reward.ToString() : "NULL"; };
    return "Reward:" + text(Reward) + " + BonusReward:" + text(BonusReward);
  }
  DESCRIBE(SlotID, ScoreToClaim, Reward, BonusReward)
};

struct DeliverySequenceStep {
  std::string ID;
  int32_t Cooldown = 0;  // seconds after the one before
  int32_t IngredientCount = 0;

  std::string ToString() const {
    return Format("DeliverySequenceStep:{0}, Cooldown:{1}, Ingredients:{2}", {ID, Cooldown, IngredientCount});
  }
  DESCRIBE(ID, Cooldown, IngredientCount)
};

struct ConfigurationDetails {
  int32_t VIPUnlockCostHC = 0;  // the pass
  std::string TitleText;
  DESCRIBE(VIPUnlockCostHC, TitleText)
};

struct CinnamonBunTuningData : SharedShopOverrideTuningData {
  ConfigurationDetails Configuration;
  std::vector<EventRewardTier> Rewards;  // by rising score
  std::vector<EventActionScore> ActionScores;
  std::vector<DeliverySequenceStep> DeliverySequence;  // the last step repeats
  DESCRIBE_MORE(SharedShopOverrideTuningData, Configuration, Rewards, ActionScores, DeliverySequence)
};
