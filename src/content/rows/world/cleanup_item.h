/*
 * Describes a kind of mess: its prefab, where it may lie and what it pays. The two enums are what
 * code works with, while their names are kept in private text columns; AfterLoad turns the text
 * into enums and BeforeStore does the reverse.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "content/rows/rewards/reward_types.h"
#include "content/tables/database_record.h"

enum class CleanupItemTypes : int32_t { POOP, PAWPRINT, PILE, WEED, HOLE, TRASH };

// One kind of mess that the dogs leave.
struct CleanupItem : DatabaseRecord {
  std::string PrefabAssetBundle, PrefabName;
  // Stored both as a value and as text, but the text wins: AfterLoad overwrites whatever was
  // loaded here.
  CleanupItemTypes CleanupType = CleanupItemTypes::POOP;
  std::vector<std::string> AllowedZoneIDs;
  bool AllowedOnRugs = false;
  int32_t Chance = 0;
  int32_t MinGridX = 0, MaxGridX = 0;
  RewardTypes RewardType = RewardTypes::Unknown;
  std::string RewardItemID;
  int32_t RewardAmount = 0;

  void AfterLoad();
  void BeforeStore();
  std::string ToString() const { return "CleanupItem(" + ID + ")"; }

 private:
  std::string _cleanupTypeString, _rewardTypeString;
  DESCRIBE_MORE_AS(DatabaseRecord, "PrefabAssetBundle", PrefabAssetBundle, "PrefabName", PrefabName,
                   "CleanupTypeString", _cleanupTypeString, "CleanupType", CleanupType, "AllowedZoneIDs",
                   AllowedZoneIDs, "AllowedOnRugs", AllowedOnRugs, "Chance", Chance, "MinGridX", MinGridX, "MaxGridX",
                   MaxGridX, "RewardTypeString", _rewardTypeString, "RewardItemID", RewardItemID, "RewardAmount",
                   RewardAmount)
};
