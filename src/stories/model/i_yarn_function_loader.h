#pragma once
#include <string>

#include "content/rows/rewards/reward_types.h"
#include "engine/core/run/event.h"

class StoryRunner;

// Gives a story the functions by which it asks about the player's game and changes it.
class IYarnFunctionLoader {
 public:
  virtual ~IYarnFunctionLoader() = default;
  virtual void YarnFunctionLoader(StoryRunner& runner) = 0;

  Event<RewardTypes, const std::string&> OnRewardHandler;  // after the function GiveReward, with the reward's ID
};
