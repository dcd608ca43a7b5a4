#pragma once
#include <cstdint>
#include <string>

#include "utility/serializable/serializable_date_time.h"

// A timed bonus that the player has been given.
struct BuffInstance {
  std::string BuffID;
  SerializableDateTime ExpireTime;  // zero: it hasn't begun
  int32_t Duration = 0;             // seconds in all, with every extension
  DESCRIBE(BuffID, ExpireTime, Duration)
};
