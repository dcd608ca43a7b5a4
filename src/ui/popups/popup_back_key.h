#pragma once
#include "engine/core/described.h"
#include "engine/scene/objects/component.h"
#include "ui/hud/i_backbutton_handler.h"

// On a popup's canvas: the back key taps the popup's close button if one is shown, and never reaches what lies behind.
class PopupBackKey : public Component, public IBackbuttonHandler {
 public:
  bool Closes = true;

  void Initialise(Container& container) override;
  bool TriggerBackButton() override;

 private:
  DESCRIBE(Closes)
};
