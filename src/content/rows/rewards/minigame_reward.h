#pragma once
#include <cstdint>
#include <string>

#include "content/tables/database_record.h"
#include "engine/core/data/text.h"

// What a game with one dog and one item pays. For data tools: the game has no table of these.
struct MinigameReward : DatabaseRecord {
  std::string DogID, ItemID;
  int32_t HC = 0, SC = 0, Affection = 0;
  float RewardItemChance = 0;
  std::string RewardItemID;

  std::string ToString() const { return Format("MinigameReward({0},{1})=L:{2}", {DogID, ItemID, Affection}); }
  DESCRIBE_MORE(DatabaseRecord, DogID, ItemID, HC, SC, Affection, RewardItemChance, RewardItemID)
};
