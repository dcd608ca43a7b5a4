#pragma once

// The power with which a level's boss stream can be tried, should be, and wins by itself.
struct SanctuaryPowerLevelRanges {
  float MinLevel = 0, IntendedLevel = 0, AutoCompleteLevel = 0;
};

// The streams of the sanctuary's present level. Only scenes with the live stream have it: use Find.
class ILiveStreamLevelManager {
 public:
  virtual ~ILiveStreamLevelManager() = default;
  virtual SanctuaryPowerLevelRanges GetCurrentRecommendedScoreRange() = 0;
  virtual bool HasAvailableBossLevel() = 0;
};
