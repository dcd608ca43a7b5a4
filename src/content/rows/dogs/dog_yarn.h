/*
 * Describes one story as a table row: the dog it belongs to, the bundle, file and start node that
 * locate it, and the values that say how it is unlocked.
 */
#pragma once
#include <cstdint>
#include <string>

#include "content/tables/database_record.h"

// One story of a dog.
struct DogYarn : DatabaseRecord {
  std::string DogID;
  std::string YarnBundleID, YarnFileName, YarnStartNode;
  bool IsStoryYarn = false;
  int32_t UnlockLevel = 0;  // the friendship level that opens it
  bool RequireUnlock = false, HasSkinUnlock = false;

  std::string ToString() const { return "DogYarn(ID=" + ID + ",Dog=" + DogID + ", Start=" + YarnStartNode + ")"; }
  DESCRIBE_MORE(DatabaseRecord, DogID, YarnBundleID, YarnFileName, YarnStartNode, IsStoryYarn, UnlockLevel,
                RequireUnlock, HasSkinUnlock)
};
