/*
 * Derives a level's number from its ID, replacing the LevelNum column: "12" gives 12, and an ID
 * that isn't a number gives 0 and a warning.
 */
#include "content/rows/quests/sanctuary_level.h"

#include "engine/core/data/text.h"
#include "engine/core/log/log.h"

void SanctuaryLevel::AfterLoad() {
  const auto number = ParseInt(ID);
  LevelNum = number.value_or(0);
  if (!number) Log::Warning("Unable determine LevelNum for Segment ID:" + (ID.empty() ? "NULL" : ID));
}
