#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/values/date_time.h"

// A pack's rule of start or end, read once. A text may be of several kinds, and counts as each of them.
struct PackRule {
  explicit PackRule(std::string_view text);

  std::optional<int32_t> Level;               // "L5"
  std::optional<DateTime> Date;               // "2026-12-24T08:00:00"
  std::optional<std::string> StoryID, DogID;  // "YMackC2P1", "FDOG002"
  std::vector<std::string> Parts;             // "TUTORIAL@STEP", "TUTORIAL@STEP@PACK", "PACK@bought"; else none

  bool IsStep(std::string_view tutorial, std::string_view step) const {
    return !Parts.empty() && Parts[0] == tutorial && Parts[1] == step;
  }
};
