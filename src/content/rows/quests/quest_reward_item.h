#pragma once
#include <cstdint>
#include <string>

#include "content/rows/rewards/reward_types.h"
#include "engine/core/data/described.h"

// A line of a quest's reward, with its kind stored by name. E-mails hold RewardBundleItems instead.
struct QuestRewardItem {
  RewardTypes RewardType = RewardTypes::Unknown;
  std::string ItemID;
  int32_t Amount = 0;

  void AfterLoad();

 private:
  std::string _itemTypeString;
  DESCRIBE_AS("ItemTypeString", _itemTypeString, "ItemID", ItemID, "Amount", Amount)
};
