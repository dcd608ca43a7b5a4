#pragma once
#include <cstdint>
#include <string>

#include "content/tables/database_record.h"

// A reward for routine quests, by their difficulty. The ID names the thing given.
struct RoutineTaskReward : DatabaseRecord {
  std::string ItemTypeString;
  int32_t OneStarTaskValue = 0, TwoStarTaskValue = 0, ThreeStarTaskValue = 0;
  DESCRIBE_MORE(DatabaseRecord, ItemTypeString, OneStarTaskValue, TwoStarTaskValue, ThreeStarTaskValue)
};
