#pragma once
#include <cstdint>
#include <string>
#include <vector>

struct LiveStreamRewardWeighting {
  std::string ID;  // of an item; without one it is a blank
  int32_t Quantity = 0;
  int32_t Weight = 0;

  bool IsEmpty() const { return ID.empty(); }
};

// One prize of a stream: drawn from its rewards, or chosen among them by the player.
struct LiveStreamRewardThread {
  bool PlayerSelects = false;
  std::string OverrideRewardDisplay;  // a template that the cards show in place of its tile; empty for none
  std::vector<LiveStreamRewardWeighting> Rewards;
  int32_t GoalToBeMet = 0;  // an index of the goals
};

struct LiveStreamRewardPool {
  std::vector<LiveStreamRewardThread> RewardThreads;
};
