#pragma once
#include "world/view/interfaces/i_zone_action_spot_view.h"

// A wall or a floor. It follows the wallpaper that is stored for its spot by itself.
struct IZoneActionSpotWallpaperView : virtual IZoneActionSpotView {
  virtual Rect Area() const = 0;  // in the world
  virtual void SetSelected(bool isEnabled) = 0;
};
