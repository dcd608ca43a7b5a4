/*
 * Looks after the list of tasks in the saved computer data, which it works on directly instead of
 * holding a copy. Observed interaction events are offered to the tasks along the list, and a task
 * that counts one is announced to the listeners. Being done does not take a task off the list;
 * that needs a call to RemoveTask.
 */
#include "quests/model/tasks/task_manager.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "engine/core/log/log.h"
#include "quests/model/interaction_event_manager.h"

TaskManager::TaskManager(Container& container) : _gameServerData(container.Get<GameServerData>()) {
  container.Get<InteractionEventManager>().OnEventObserved.Add<&TaskManager::HandleOnEventObserved>(*this);
}

std::vector<std::shared_ptr<TaskInstance>>& TaskManager::ActiveTasks() const {
  return _gameServerData.ComputerData.ActiveTasks;
}

// By position, so that a listener who adds or removes a task does no harm.
void TaskManager::HandleOnEventObserved(std::string_view eventID, int32_t eventCount) {
  for (std::size_t i = 0; i < ActiveTasks().size(); ++i) {
    if (!ActiveTasks()[i]->ObserveQuestEvent(eventID, eventCount)) continue;
    // This copy of the pointer keeps the task alive if a listener removes it from the list.
    const std::shared_ptr<TaskInstance> task = ActiveTasks()[i];
    OnQuestRequirementObserved(task, eventID, eventCount, task->IsRequirementsMet());
  }
}

// Duplicate IDs are not refused: GetTaskInstance then finds the one added first.
void TaskManager::AddTask(std::shared_ptr<TaskInstance> task) {
  if (!task || task->UniqueID.empty() || task->TaskTypeID.empty())
    return Log::Error("Trying to add null or invalid task to ActiveTasks");
  ActiveTasks().push_back(std::move(task));
}

void TaskManager::RemoveTask(const TaskInstance& task) {
  // Compares addresses, so a clone with the same UniqueID does not match.
  const auto found = std::ranges::find_if(ActiveTasks(), [&](const auto& active) { return active.get() == &task; });
  if (found != ActiveTasks().end()) ActiveTasks().erase(found);
}

// Takes the ID by value, because a caller may pass the UniqueID of the very task that is destroyed
// here.
void TaskManager::RemoveTask(std::string uniqueTaskID) {
  std::erase_if(ActiveTasks(), [&](const auto& task) { return task->UniqueID == uniqueTaskID; });
}

std::shared_ptr<TaskInstance> TaskManager::GetTaskInstance(std::string_view uniqueID) const {
  const auto found = std::ranges::find(ActiveTasks(), uniqueID, &TaskInstance::UniqueID);
  return uniqueID.empty() || found == ActiveTasks().end() ? nullptr : *found;
}

// Calls back before it returns, with null when the task is not found.
void TaskManager::LoadBespokeTask(std::string_view id, const Callback<std::shared_ptr<TaskInstance>>& callback) const {
  callback(GetTaskInstance(id));
}

bool TaskManager::CheckTaskComplete(std::string_view taskID) const {
  return CheckTaskComplete(GetTaskInstance(taskID));
}

bool TaskManager::CheckTaskComplete(const std::shared_ptr<TaskInstance>& task) {
  return !task || task->IsRequirementsMet();
}

void TaskManager::CompleteAllTasks() {
  for (const auto& task : ActiveTasks()) task->ObservedCount = task->EventCount;
}
