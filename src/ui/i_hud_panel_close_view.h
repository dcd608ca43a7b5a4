#pragma once
#include "engine/core/run/callback.h"
#include "ui/i_view.h"

// A window beside the HUD's bar.
struct IHUDPanelCloseView : virtual IView {
  virtual void CloseAction(Callback<> callback) = 0;  // slides out, and calls back half a second later
};
