#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"
#include "engine/core/run/event.h"
#include "quests/model/tasks/task_instance.h"

class GameServerData;

// The tasks under way, which count what the player does. One that is done stays until its letter goes.
//
//   _taskManager.OnQuestRequirementObserved.Add<&TaskFeedbackController::HandleQuestObserved>(*this);
//   if (_taskManager.CheckTaskComplete(entry.TaskID)) ShowReplyButton();
class TaskManager : public Tracked {
 public:
  explicit TaskManager(Container& container);

  // A task has counted a deed: the deed's ID and count, and whether the task is done with it.
  Event<const std::shared_ptr<TaskInstance>&, std::string_view, int32_t, bool> OnQuestRequirementObserved;

  void AddTask(std::shared_ptr<TaskInstance> task);  // refuses none, and one without an ID or a type
  void RemoveTask(const TaskInstance& task);
  void RemoveTask(std::string uniqueTaskID);  // all of that ID

  std::shared_ptr<TaskInstance> GetTaskInstance(std::string_view uniqueID) const;  // or null
  // No table holds written tasks, so only one that is under way is found.
  void LoadBespokeTask(std::string_view id, const Callback<std::shared_ptr<TaskInstance>>& callback) const;

  // Where there is no task, nothing is left to do.
  bool CheckTaskComplete(std::string_view taskID) const;
  static bool CheckTaskComplete(const std::shared_ptr<TaskInstance>& task);

  void CompleteAllTasks();  // for developers; raises nothing

 private:
  void HandleOnEventObserved(std::string_view eventID, int32_t eventCount);
  std::vector<std::shared_ptr<TaskInstance>>& ActiveTasks() const;

  GameServerData& _gameServerData;
};
