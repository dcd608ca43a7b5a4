#pragma once
#include "world/controller/spots/zone_action_spot_controller.h"

// The studio has nothing to tap. Should its row ever list a spot, that is neither shown nor waited for.
class LiveStreamZoneActionSpotController : public ZoneActionSpotController {
 public:
  using ZoneActionSpotController::ZoneActionSpotController;

 protected:
  void SetupViews() override { OnLoadingComplete(); }
};
