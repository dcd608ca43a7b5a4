#pragma once
#include "engine/core/data/described.h"
#include "ui/hud/window_back_key.h"

// On a popup's canvas: the back key taps the popup's close button if one is shown, and never reaches what lies behind.
class PopupBackKey : public WindowBackKey {
 public:
  bool Closes = true;

  bool TriggerBackButton() override;

 private:
  DESCRIBE(Closes)
};
