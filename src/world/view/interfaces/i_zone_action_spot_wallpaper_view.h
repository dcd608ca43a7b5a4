#pragma once
#include <functional>

#include "engine/core/callback.h"
#include "ui/i_view.h"

struct ZoneActionSpot;

struct IZoneActionSpotWallpaperView : virtual IView {
  struct Factory : std::function<Handle<IZoneActionSpotWallpaperView>()> {
    using function::function;
  };
  virtual void SetZoneActionSpot(const ZoneActionSpot& spot, Callback<> onComplete) = 0;
};
