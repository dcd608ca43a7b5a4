#pragma once
#include <cstdint>
#include <string>

#include "content/tables/database_record.h"

// What a box gives at one sanctuary level: "Total" things of at most "Type" kinds, and of a rarity
// at least so many.
struct MaterialGachaLevelToGuarantee : DatabaseRecord {
  std::string RarityString;
  int32_t SanctuaryLevel = 0;
  std::string BoxID;
  int32_t Value = 0;
  DESCRIBE_MORE(DatabaseRecord, RarityString, SanctuaryLevel, BoxID, Value)
};
