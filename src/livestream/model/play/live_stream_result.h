#pragma once
#include <algorithm>
#include <cstdint>
#include <vector>

#include "livestream/model/levels/live_stream_data_instance.h"

// How a stream went.
struct LiveStreamResult {
  float Score = 0;
  float PowerLevel = 0;  // the sanctuary's, at the start
  float DogFavScore = 0, ViewerFavScore = 0, PowerLevelScore = 0, ComboScore = 0;
  LiveStreamRef Instance;

  int32_t GoalScore() const { return Instance->Config.GoalScore(); }
  bool Success() const { return Score >= static_cast<float>(GoalScore()); }
  float RequestScore() const { return Score - (ComboScore + PowerLevelScore + ViewerFavScore + DogFavScore); }
  int32_t GetPerformance() const {  // the goals that were reached
    const std::vector<int32_t>& goals = Instance->Config.Goals;
    const auto missed = std::ranges::find_if(goals, [this](int32_t goal) { return Score < static_cast<float>(goal); });
    return static_cast<int32_t>(missed - goals.begin());
  }
};

// A prize that a stream has brought.
struct RewardedThread {
  bool PlayerSelects = false;
  std::vector<InventoryItem> Items;  // those to choose from, or the one that was drawn
  int32_t GoalIndex = 0;
};
