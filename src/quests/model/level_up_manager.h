#pragma once
#include <cstdint>
#include <string>

#include "engine/core/run/container.h"

class UnlockManager;
struct SanctuaryData;

// Every level that the sanctuary has reached is a temporary milestone, "Lvl1", "Lvl2" ..., and so opens what the table
// of milestones lists for it. Others raise the level; this only follows it.
class LevelUpManager : public Tracked {
 public:
  explicit LevelUpManager(Container& container);

  static std::string MilestoneIDForLevel(int32_t level);

  void PerformSetup();  // first of all once the UnlockManager is set up
  void PerformCleanup();

 private:
  void UnlockAllPriorLevels();
  void HandleLevelChanged(int32_t oldValue, int32_t newValue);
  void UnlockLevel(int32_t level);

  SanctuaryData& _sanctuaryData;
  UnlockManager& _unlockManager;
};
