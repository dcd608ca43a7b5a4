#pragma once
#include "ui/i_view.h"

struct IProfileCreationView : virtual IView, virtual ICloseRequester {
  Event<> OnRandomiseNameRequested, OnRandomiseMottoRequested;

  virtual void UpdateUI() = 0;  // shows the profile's name and motto
};
