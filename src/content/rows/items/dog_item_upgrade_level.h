/*
 * Holds the durability and play time that an item has at one upgrade level.
 */
#pragma once
#include <cstdint>
#include <string>

#include "content/tables/database_record.h"

struct DogItemUpgradeLevel : DatabaseRecord {
  std::string DogItemID;
  int32_t UpgradeLevel = 0, Durability = 0, PlayTime = 0;
  DESCRIBE_MORE(DatabaseRecord, DogItemID, UpgradeLevel, Durability, PlayTime)
};
