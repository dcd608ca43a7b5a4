/*
 * Keeps the temporary milestones in step with the sanctuary's level. PerformSetup starts listening
 * to level changes and catches up on the levels reached before; PerformCleanup stops the
 * listening.
 */
#include "quests/model/level_up_manager.h"

#include "app/state/game_server_data.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "quests/model/unlock_manager.h"

namespace {
constexpr std::string_view MILESTONE_PREFIX = "Lvl";
}

LevelUpManager::LevelUpManager(Container& container)
    : _sanctuaryData(container.Get<GameServerData>().SanctuaryData), _unlockManager(container.Get<UnlockManager>()) {}

std::string LevelUpManager::MilestoneIDForLevel(int32_t level) { return Format("{0}{1}", {MILESTONE_PREFIX, level}); }

void LevelUpManager::PerformSetup() {
  _sanctuaryData.Level.OnValueUpdated.Add<&LevelUpManager::HandleLevelChanged>(*this);
  // The event tells only of later changes, so the levels already reached are opened here: level 3
  // gives Lvl1, Lvl2 and Lvl3.
  UnlockAllPriorLevels();
}

void LevelUpManager::PerformCleanup() {
  _sanctuaryData.Level.OnValueUpdated.Remove<&LevelUpManager::HandleLevelChanged>(*this);
}

void LevelUpManager::UnlockAllPriorLevels() {
  for (int32_t level = 0; level < _sanctuaryData.Level; ++level) UnlockLevel(level + 1);
}

void LevelUpManager::HandleLevelChanged(int32_t oldValue, int32_t newValue) {
  if (newValue <= oldValue) Log::Error("Level just went down, things might not work as expected...");
  // From 3 to 5 this opens Lvl4 and Lvl5; from 5 to 3 it does nothing, and the loop below locks
  // those two again.
  for (int32_t level = oldValue; level < newValue; ++level) UnlockLevel(level + 1);
  for (int32_t level = newValue; level < oldValue; ++level)
    _unlockManager.LockTempMilestone(MilestoneIDForLevel(level + 1));
}

void LevelUpManager::UnlockLevel(int32_t level) { _unlockManager.UnlockMilestoneTemp(MilestoneIDForLevel(level)); }
