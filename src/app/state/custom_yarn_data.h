#pragma once
#include <string>

#include "engine/core/data/described.h"

// Which story the dialogue scene plays when it opens.
struct CustomYarnData {
  std::string DogID, YarnID, NodeID, AssetBundleID, EventUniqueID;

  void Clear() { *this = {}; }
  std::string ToString() const;
  DESCRIBE(DogID, YarnID, NodeID, AssetBundleID, EventUniqueID)
};
