/*
 * Finds, adds and removes e-mails, and runs their command lines. The list belongs to the game
 * state and is only referred to here, so each change lands there directly. Command lines run one
 * after another, each started by the callback of the one before. Whether a request is met is asked
 * of the TaskManager through the entry's TaskID.
 */
#include "quests/model/letters/email_entry_manager.h"

#include <algorithm>

#include "app/commands/command_manager.h"
#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/core/run/frame.h"
#include "quests/model/tasks/task_manager.h"

EmailEntryManager::EmailEntryManager(Container& container)
    : _entries(container.Get<GameServerData>().ComputerData.EmailEntries),
      _taskManager(container.Get<TaskManager>()),
      _databaseManager(container.Get<DatabaseManager>()),
      _commandManager(container.Get<CommandManager>()) {}

std::shared_ptr<EmailEntry> EmailEntryManager::GetEntry(std::string_view emailEntryID) const {
  const auto found = std::ranges::find(_entries, emailEntryID, &EmailEntry::EmailEntryID);
  return found == _entries.end() ? nullptr : *found;
}

std::shared_ptr<EmailEntry> EmailEntryManager::GetOrLoadEntry(std::string_view emailEntryID) {
  // An entry that is already in the list wins over its row, so its Complete flag and TaskID
  // survive.
  if (auto active = GetEntry(emailEntryID)) return active;
  const auto row = _databaseManager.BespokeEmailEntries.GetItemSynchronous(emailEntryID);
  if (!row) return nullptr;
  AddEntry(std::make_shared<EmailEntry>(*row));
  return _entries.back();
}

void EmailEntryManager::AddEntry(std::shared_ptr<EmailEntry> entry) { _entries.push_back(std::move(entry)); }

void EmailEntryManager::RemoveEntry(std::string emailEntryID, bool teardownTasks) {
  // The ID is a copy, so the comparison still holds when the caller passed the ID of the very
  // entry that is erased.
  const auto isMeant = [&](const auto& entry) { return entry->EmailEntryID == emailEntryID; };
  for (const auto& entry : _entries)
    if (teardownTasks && isMeant(entry)) _taskManager.RemoveTask(entry->TaskID);
  std::erase_if(_entries, isMeant);
}

void EmailEntryManager::ConnectTask(std::string_view emailEntryID, std::string taskID) {
  const auto entry = GetEntry(emailEntryID);
  if (!entry) return;
  // The new ID goes in before the search, so connecting the same task again finds this entry and
  // removes nothing. A former task that another entry still names is kept too.
  const std::string former = std::exchange(entry->TaskID, std::move(taskID));
  if (std::ranges::find(_entries, former, &EmailEntry::TaskID) == _entries.end()) _taskManager.RemoveTask(former);
}

// --- command lines

void EmailEntryManager::ActivateEntry(std::string_view emailEntryID, Callback<> onComplete) {
  if (const auto entry = GetEntry(emailEntryID))
    RunAllCommands({entry->LoadCMDs.begin(), entry->LoadCMDs.end()}, entry->EmailEntryID, std::move(onComplete));
}

void EmailEntryManager::CompleteEntry(std::string_view emailEntryID, Callback<> onComplete) {
  const auto entry = GetEntry(emailEntryID);
  if (!entry) return;
  // The check for an earlier claim is the EmailClaimManager's; here each call runs the completion
  // lines again.
  entry->Complete = true;
  RunAllCommands({entry->CompCMDs.begin(), entry->CompCMDs.end()}, entry->EmailEntryID, std::move(onComplete));
}

// Runs the first line that isn't blank and leaves the rest to the command's callback. With {"", "a
// [THIS]", "b"} and the ID E1 it executes "a E1", and the callback goes on with {"b"}.
void EmailEntryManager::RunAllCommands(std::deque<std::string> lines, std::string emailEntryID, Callback<> onComplete) {
  while (!lines.empty() && Trim(lines.front()).empty()) lines.pop_front();
  if (lines.empty()) {
    Frame::Guard(onComplete);  // its failure isn't that of the line before
    return;
  }
  const std::string line = Replace(lines.front(), "[THIS]", emailEntryID);
  lines.pop_front();
  // A failure is logged instead of reaching the caller, so a claim still goes on to its rewards.
  // When a command calls back at once, the next line runs inside this try but has its own, so each
  // failure is logged with its own line.
  try {
    _commandManager.ExecuteCommand(line, {*this, [=, this] { RunAllCommands(lines, emailEntryID, onComplete); }});
  } catch (const std::exception& error) {
    Log::Error(Format("The line \"{0}\" of {1} failed: {2}", {line, emailEntryID, error.what()}));
  }
}

// --- what they ask for

bool EmailEntryManager::CheckIfEmailTaskComplete(std::string_view entryID) const {
  if (!GetEntry(entryID)) Log::Error("Null entry for " + std::string(entryID));
  return IsEmailRequirementsMet(entryID);
}

bool EmailEntryManager::IsEmailRequirementsMet(std::string_view entryID) const {
  const auto entry = GetEntry(entryID);
  return entry && _taskManager.CheckTaskComplete(entry->TaskID);
}

bool EmailEntryManager::CheckAnyEmailRequirementsMet() const {
  // Entries without a task count as met, so they are left out; one of them would make the answer
  // true.
  return std::ranges::any_of(_entries, [this](const auto& entry) {
    return entry->IsTaskConnected() && _taskManager.CheckTaskComplete(entry->TaskID);
  });
}
