#pragma once
#include <cstdint>
#include <string>

// How far the player has come with one achievement, as the game hands it to the games service.
struct AchievementDataItem {
  std::string ID, GooglePlayID;  // the game's and the service's
  int64_t CurrentValue = 0;
  int32_t TargetValue = 0;
  bool IsGoogleIncremental = false;  // the service keeps the steps; else it hears only of the last
};
