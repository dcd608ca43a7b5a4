#pragma once
#include <cstdint>
#include <string>

#include "content/tables/database_record.h"

// One thing that a lucky dig can bring up.
struct LuckyDiggingData : DatabaseRecord {
  std::string SlotID;
  bool FirstShow = false;
  std::string Type;  // a reward kind
  std::string RewardID;
  int32_t Quantity = 0;
  std::string FollowingSlotID;
  int32_t Weight = 0;
  DESCRIBE_MORE(DatabaseRecord, SlotID, FirstShow, Type, RewardID, Quantity, FollowingSlotID, Weight)
};
