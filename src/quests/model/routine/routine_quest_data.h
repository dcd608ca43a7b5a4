#pragma once
#include <array>
#include <cstdint>
#include <string>

#include "utility/serializable/serializable_date_time.h"

// The three requests that always wait on the computer, each in its place.
struct RoutineQuestData {
  static constexpr std::size_t NUM_ROUTINE = 3;

  std::array<std::string, NUM_ROUTINE> CurrentIDs;  // of quests; none: the place is free
  std::array<SerializableDateTime, NUM_ROUTINE> Time = {DateTime::MinValue(), DateTime::MinValue(),
                                                        DateTime::MinValue()};  // when it was filled or emptied
  bool QuestsActive = false;
  std::array<bool, NUM_ROUTINE> HasAdSkipped{};
  int32_t ForcedQuestsShown = 0;  // of those that the authors want first

  void Clear() { *this = {}; }
  DESCRIBE_AS("currentIds", CurrentIDs, "time", Time, "QuestsActive", QuestsActive, "HasAdSkipped", HasAdSkipped,
              "ForcedQuestsShown", ForcedQuestsShown)
};
