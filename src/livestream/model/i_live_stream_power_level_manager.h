#pragma once

// How much loyalty the player's dogs have earned, as one number. Only scenes with the live stream have it: use Find.
class ILiveStreamPowerLevelManager {
 public:
  virtual ~ILiveStreamPowerLevelManager() = default;
  virtual float CalculateTotalPowerLevel() = 0;
};
