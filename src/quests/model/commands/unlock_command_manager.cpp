/*
 * Registers four milestone commands that differ just in the UnlockManager method they call. Each
 * reads the milestone ID from its first argument and completes within the call.
 */
#include "quests/model/commands/unlock_command_manager.h"

#include "app/commands/command_manager.h"
#include "app/commands/command_words.h"
#include "quests/model/unlock_manager.h"

UnlockCommandManager::UnlockCommandManager(Container& container) {
  const auto add = [&](const std::string& name, void (UnlockManager::*change)(const std::string&)) {
    // Captures the method pointer by value, since the command outlives this constructor's locals.
    const auto run = [&unlocks = container.Get<UnlockManager>(), change](const auto& words, const auto& onComplete) {
      (unlocks.*change)(CommandWords::Word(words, 1));
      onComplete();
    };
    container.Get<CommandManager>().AddCommand(*this, name, run, "Usage: " + name + " <Milestone ID>");
  };
  add("unlock", &UnlockManager::UnlockMilestone);
  add("lock", &UnlockManager::LockMilestone);
  add("unlocktemp", &UnlockManager::UnlockMilestoneTemp);
  add("locktemp", &UnlockManager::LockTempMilestone);
}
