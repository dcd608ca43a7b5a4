#pragma once
#include "ui/i_view.h"

struct IMainLightView : virtual IView {
  virtual void SetIntensity(float intensity) = 0;          // 1: its colour as it is
  virtual void ResetIntensity() = 0;                       // to what the scene says
  virtual void FadeToDaylightPercent(float daylight) = 0;  // 0 at night, 1 by day
};
