#pragma once
#include "ui/i_view.h"
#include "world/model/seasons.h"

// All lamps of a zone.
struct ILightingView : virtual IView {
  virtual void SetLightsEnabled(bool areEnabled) = 0;
  virtual void FadeToDaylightPercent(float daylight) = 0;  // 0 at night, 1 by day
  virtual void HandleSeasonSet(Seasons season) = 0;        // Undefined: lamps of all seasons shine
};
