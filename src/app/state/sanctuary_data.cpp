/*
 * Puts the sanctuary back to level 1, with nobody asked yet.
 */
#include "app/state/sanctuary_data.h"

void SanctuaryData::Clear() {
  Reviewed = false;
  BetaRewarded = false;
  Level = 1;
  LevelXP = 0;
  LastPromptTime = SerializableDateTime(DateTime::MinValue());
}
