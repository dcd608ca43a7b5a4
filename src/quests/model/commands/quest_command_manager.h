#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"

class EmailEntryManager;
class IQuestManager;
class QuestGenerator;
class RoutineQuestManager;
class TaskGenerator;
struct TaskInstance;
class TaskManager;

// The commands with which letters and developers begin quests and hang tasks on letters. One whose words are wrong
// throws inside the call; one that gets no quest or task ends as usual. The packer checks the letters' lines
// (tools/pack/command_checker.cpp).
class QuestCommandManager : public Tracked {
 public:
  explicit QuestCommandManager(Container& container);

 private:
  using Words = std::vector<std::string>;

  void GenQuest(const Words& words, const Callback<>& onComplete);
  void LoadQuest(const Words& words, const Callback<>& onComplete);
  void DeleteQuest(const Words& words, const Callback<>& onComplete);
  void AttachTask(const Words& words, const Callback<>& onComplete);
  void AttachCustomTask(const Words& words, const Callback<>& onComplete);
  void GenAttachTask(const Words& words, const Callback<>& onComplete);
  void AttachNewTask(const std::string& entryID, const std::shared_ptr<TaskInstance>& task);

  TaskManager& _taskManager;
  TaskGenerator& _taskGenerator;
  QuestGenerator& _questGenerator;
  IQuestManager& _questManager;
  EmailEntryManager& _emailEntryManager;
  RoutineQuestManager& _routineQuestManager;
};
