/*
 * Resets the cleaning record and dates its last cleaning to file time zero.
 */
#include "world/model/cleanliness_data.h"

void CleanlinessData::Clear() {
  ItemsCleaned = 0;
  IsActive = false;
  LastCleaned = SerializableDateTime(DateTime::FromFileTimeUtc(0));
}
