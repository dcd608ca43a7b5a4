#pragma once
#include <cstdint>
#include <string>

#include "engine/core/data/described.h"

// How much the player knows of something about a dog.
enum class UnlockStages : int32_t {
  Locked,
  Hidden,  // found out, but not looked at yet
  Displayed
};

// The same of one thing that the dog likes.
struct FavUnlockStages {
  std::string FavID;
  UnlockStages UnlockStage = UnlockStages::Locked;
  DESCRIBE(FavID, UnlockStage)
};
