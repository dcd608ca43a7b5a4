#pragma once
#include "ui/i_view.h"

struct IMainLightView : virtual IView {
  virtual void FadeToDaylightPercent(float daylight) = 0;  // 0 at night, 1 by day
};
