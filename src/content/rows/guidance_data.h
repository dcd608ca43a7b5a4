#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "content/tables/database_record.h"

// One panel of a guidance sequence. Its ID is the key of its text.
struct GuidanceItem : DatabaseRecord {
  int32_t SortOrder = 0;
  std::string PopupImage;
  bool AlignedRight = false;

  std::string ToString() const { return "GuidanceItem(" + ID + ")"; }
  DESCRIBE_MORE(DatabaseRecord, SortOrder, PopupImage, AlignedRight)
};

struct GuidanceData : DatabaseRecord {
  std::vector<GuidanceItem> Items;
  DESCRIBE_MORE(DatabaseRecord, Items)
};
