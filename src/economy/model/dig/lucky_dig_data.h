#pragma once
#include <cstdint>

#include "utility/serializable/serializable_date_time.h"

// The board of the lucky dig.
struct LuckyDigData {
  SerializableDateTime LastResetTime;
  bool HasWatchedVideo = false;
  int32_t CurrentSeed = -1;  // -1: there is no board yet
  int32_t DigCount = 0;

  void Clear() { *this = {.LastResetTime = DateTime::MinValue()}; }
  DESCRIBE(LastResetTime, HasWatchedVideo, CurrentSeed, DigCount)
};
