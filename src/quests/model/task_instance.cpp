/*
 * Counts matching interaction events towards a task's goal and tells whether the event counted.
 */
#include "quests/model/task_instance.h"

#include <algorithm>

bool TaskInstance::ObserveQuestEvent(std::string_view eventID, int32_t eventCount) {
  if (eventID != EventID || eventCount < 1 || IsRequirementsMet()) return false;
  ObservedCount += std::min(eventCount, EventCount - ObservedCount);
  return true;
}
