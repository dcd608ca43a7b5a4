/*
 * Lets a caller set a view's season without knowing its class.
 */
#pragma once
#include "ui/i_view.h"
#include "world/model/seasons.h"

struct IAtmosphericView : virtual IView {
  virtual void SetSeason(Seasons season) = 0;
};
