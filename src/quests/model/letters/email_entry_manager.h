#pragma once
#include <deque>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"
#include "quests/model/letters/email_entry.h"

class CommandManager;
class DatabaseManager;
class TaskManager;

// The single e-mails of all conversations, and the command lines that they run when they arrive and when they are
// claimed. "[THIS]" in a line stands for the e-mail's ID:
//
//   "Commands": ["attachcustomtask [THIS] 1 FEED_DOG 3 dogid=DOG001"], "CompletionCommands": ["loadquest StoryVet"]
class EmailEntryManager : public Tracked {
 public:
  using Entries = std::vector<std::shared_ptr<EmailEntry>>;

  explicit EmailEntryManager(Container& container);

  const Entries& ActiveEntries() const { return _entries; }
  std::shared_ptr<EmailEntry> GetEntry(std::string_view emailEntryID) const;  // or null
  std::shared_ptr<EmailEntry> GetOrLoadEntry(std::string_view emailEntryID);  // null without a row
  void AddEntry(std::shared_ptr<EmailEntry> entry);
  void RemoveEntry(std::string emailEntryID, bool teardownTasks);
  void ConnectTask(std::string_view emailEntryID, std::string taskID);

  // onComplete comes after the entry's last line; never for an unknown entry, nor after a line that failed.
  void ActivateEntry(std::string_view emailEntryID, Callback<> onComplete = {});
  void CompleteEntry(std::string_view emailEntryID, Callback<> onComplete = {});
  void RunAllCommands(std::deque<std::string> lines, std::string emailEntryID, Callback<> onComplete);

  // An entry without a task has met its requirements; an unknown one has not.
  bool CheckIfEmailTaskComplete(std::string_view entryID) const;  // reports an unknown one
  bool IsEmailRequirementsMet(std::string_view entryID) const;
  bool CheckAnyEmailRequirementsMet() const;  // among those that have a task

 private:
  Entries& _entries;
  TaskManager& _taskManager;
  DatabaseManager& _databaseManager;
  CommandManager& _commandManager;
};
