/*
 * Turns a task type's context text into its enum value; text that doesn't parse gives Dog and a
 * warning.
 */
#include "content/rows/quests/task_type_data.h"

#include "engine/core/data/enums.h"
#include "engine/core/log/log.h"

void TaskTypeData::AfterLoad() {
  const auto context = ParseEnum<TaskContext>(_contextString);
  if (!context)
    Log::Warning("Invalid ItemTypeString value in QuestTypeData record: " + InteractionID + "-" + _contextString + ".");
  Context = context.value_or(TaskContext::Dog);
}
