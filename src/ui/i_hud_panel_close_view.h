#pragma once
#include "engine/core/run/callback.h"
#include "ui/i_view.h"

// A view that leaves with a motion of its own: a window beside the HUD's bar, and the guide.
struct IHUDPanelCloseView : virtual IView {
  virtual void CloseAction(Callback<> callback) = 0;  // calls back when it has gone
};
