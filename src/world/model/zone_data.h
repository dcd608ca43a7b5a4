#pragma once
#include <deque>
#include <string>

#include "app/state/data_bucket_base.h"
#include "world/model/cleanliness_data.h"
#include "world/model/zone_map.h"

// The sanctuary's zones as the player has furnished them, and the one that the player is in.
class ZoneData : public DataBucketBase {
 public:
  std::string CurrentZone;  // a ZoneDefinition's ID
  std::string EventZone;    // takes its place while it is set, until the program ends
  const std::string& CurrentZoneActual() const { return EventZone.empty() ? CurrentZone : EventZone; }

  Vector2 CurrentZoneZoomPosition;  // of the camera
  float CurrentZoneZoomScale = 0;
  std::deque<ZoneMap> ZoneMaps;  // of every zone that was ever open
  ::CleanlinessData CleanlinessData;

  void Clear() override;
  DESCRIBE(CurrentZone, CurrentZoneZoomPosition, CurrentZoneZoomScale, ZoneMaps, CleanlinessData)
};
