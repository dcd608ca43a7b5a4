#pragma once
#include <memory>
#include <vector>

#include "ui/i_view.h"

struct RewardDisplayParams;
struct RewardItemBaseParams;

// The whole screen for one opening. It asks to be closed when the player has seen all of it.
struct IRewardBigView : virtual IView, virtual ICloseRequester {
  using Rewards = std::vector<std::shared_ptr<RewardItemBaseParams>>;

  Event<> OnFreeButtonPressed, OnNextButtonPressed;  // nothing in the game uses them yet

  virtual void SetRewards(Rewards rewardParams, const RewardDisplayParams& rewardDisplayParams) = 0;
  virtual void AdWatched() = 0;
};
