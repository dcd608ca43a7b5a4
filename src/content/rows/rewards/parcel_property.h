#pragma once
#include <cstdint>

#include "content/tables/database_record.h"

// What a donated parcel holds at one level of reputation: for each quality, how many different
// things, and how many of each.
struct ParcelProperty : DatabaseRecord {
  int32_t ReputationLevel = 0;
  int32_t FreeItemTypes = 0, FreeItemCount = 0;
  int32_t GoodItemTypes = 0, GoodItemCount = 0;
  int32_t GreatItemTypes = 0, GreatItemCount = 0;
  int32_t AmazingItemTypes = 0, AmazingItemCount = 0;
  DESCRIBE_MORE(DatabaseRecord, ReputationLevel, FreeItemTypes, FreeItemCount, GoodItemTypes, GoodItemCount,
                GreatItemTypes, GreatItemCount, AmazingItemTypes, AmazingItemCount)
};
