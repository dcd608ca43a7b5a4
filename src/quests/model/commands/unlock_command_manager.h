#pragma once
#include "engine/core/run/container.h"

// The commands with which letters and developers reach and withdraw milestones: "unlock Flavor".
class UnlockCommandManager : public Tracked {
 public:
  explicit UnlockCommandManager(Container& container);
};
