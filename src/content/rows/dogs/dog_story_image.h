#pragma once
#include <string>

#include "engine/core/data/described.h"

// Where a picture of a dog's story lies. For data tools: the game has no table of these.
struct DogStoryImage {
  std::string BundleID, AssetID, SpriteID;
  DESCRIBE(BundleID, AssetID, SpriteID)
};
