#pragma once
#include <cstdint>
#include <string>

#include "content/tables/database_record.h"

// One thing that the cat may offer for a video.
struct VideoCatRewardData : DatabaseRecord {
  std::string Type;  // a reward kind
  int32_t Value = 0, Weight = 0;
  DESCRIBE_MORE(DatabaseRecord, Type, Value, Weight)
};
