#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "content/rows/rewards/reward_bundle_item.h"
#include "content/tables/database_record.h"

// One level of the sanctuary. Its ID is the level in digits.
struct SanctuaryLevel : DatabaseRecord {
  int32_t LevelNum = 0;
  int32_t XP = 0, MaxFollowers = 0;
  RewardBundleItem RewardItem;  // for reaching it
  int32_t RTaskCD = 0;          // minutes until an empty place for a routine quest is filled
  std::vector<std::string> UnlockedRecipes, UnlockedItems;
  int32_t BaseSCCap = 0;  // the most coins one can hold; 0 leaves that as it was
  std::string ShopSlots;

  void AfterLoad();
  DESCRIBE_MORE(DatabaseRecord, LevelNum, XP, MaxFollowers, RewardItem, RTaskCD, UnlockedRecipes, UnlockedItems,
                BaseSCCap, ShopSlots)
};
