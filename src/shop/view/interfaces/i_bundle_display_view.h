#pragma once
#include "content/rows/quests/milestone_to_unlocks.h"

struct RewardBundle;

// Pictures of what a bundle holds or a level unlocks. Each call adds to those that are there.
struct IBundleDisplayView {
  virtual ~IBundleDisplayView() = default;

  virtual void DisplayBundle(const RewardBundle& bundle) = 0;
  virtual void DisplayUnlock(UnlockDisplayTypes type) = 0;
  virtual void Reset() = 0;
};
