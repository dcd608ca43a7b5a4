#pragma once
#include <string>
#include <vector>

#include "content/tables/database_record.h"

// The skeleton of the emotes that people and dogs show in stories, and its animations.
struct EmoteMetadata : DatabaseRecord {
  std::string SpineSkeletonID;
  std::vector<std::string> AnimationIDs;
  DESCRIBE_MORE(DatabaseRecord, SpineSkeletonID, AnimationIDs)
};
