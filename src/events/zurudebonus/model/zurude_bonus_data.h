#pragma once
#include <deque>

#include "content/rows/rewards/reward_bundle_item.h"
#include "events/core/lt_event_saved_state.h"
#include "shop/model/events/shared_shop_override_tuning_data.h"

// One rung of the ladder.
struct EventReward {
  std::string ItemTypeString, ItemID;
  std::string ItemIconBundleID, ItemIconSpriteName;  // for a window that shows no item slots
  std::string ItemNameID;
  int32_t ItemCount = 0;
  int32_t Cost = 0;  // in points
  RewardBundleItem Reward;

  void AfterLoad() { Reward = {ItemID, ItemCount, ItemTypeString}; }
  DESCRIBE(ItemTypeString, ItemID, ItemIconBundleID, ItemIconSpriteName, ItemNameID, ItemCount, Cost)
};

struct ZurudeBonusEventTuningData : SharedShopOverrideTuningData {
  std::vector<EventReward> Rewards;
  DESCRIBE_MORE(SharedShopOverrideTuningData, Rewards)
};

// The points aren't here but among the player's currencies, and last from one run to the next.
struct ZurudeBonusEventSaveData : LTEventSavedState {
  std::deque<bool> PurchasedRewards;  // one for each rung
  DESCRIBE_MORE(LTEventSavedState, PurchasedRewards)
};
