/*
 * Advances a task by matching events and copies tasks.
 */
#include "quests/model/tasks/task_instance.h"

#include <algorithm>

bool TaskInstance::ObserveQuestEvent(std::string_view eventID, int32_t eventCount) {
  if (eventID != EventID || eventCount < 1 || IsRequirementsMet()) return false;
  // At 3 of 5, an event of 4 adds only 2.
  ObservedCount += std::min(eventCount, EventCount - ObservedCount);
  return true;
}

TaskInstance TaskInstance::Clone() const {
  TaskInstance clone = *this;
  clone.Completed = false;
  return clone;
}
