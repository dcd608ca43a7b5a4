/*
 * Turns an unlock's type text into its display type; unreadable text gives None, without a log
 * entry.
 */
#include "content/rows/quests/milestone_to_unlocks.h"

#include "engine/core/data/enums.h"

void UnlockData::AfterLoad() {
  DisplayType = ParseEnum<UnlockDisplayTypes>(_unlockTypeString).value_or(UnlockDisplayTypes::None);
}
