/*
 * Empties the zone maps, the cleanliness data and both zone IDs, and resets the camera's position.
 */
#include "world/model/zone_data.h"

void ZoneData::Clear() {
  ZoneMaps.clear();
  CleanlinessData.Clear();
  CurrentZone.clear();
  EventZone.clear();
  CurrentZoneZoomPosition = {};
}
