#pragma once
#include <string>

#include "utility/serializable/serializable_date_time.h"

// A story that the player may post on the profile.
struct StoryElement {
  std::string ID;
  std::string Bundle;  // of an event's story
  bool IsPosted = false;
  SerializableDateTime CreationTime;
  DESCRIBE(ID, Bundle, IsPosted, CreationTime)
};
