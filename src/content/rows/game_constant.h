/*
 * A table row that pairs an ID with one float.
 */
#pragma once
#include "content/tables/database_record.h"

struct GameConstant : DatabaseRecord {
  float Value = 0;
  DESCRIBE_MORE(DatabaseRecord, Value)
};
