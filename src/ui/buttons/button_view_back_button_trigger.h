#pragma once
#include <vector>

#include "ui/buttons/button_view_limited.h"
#include "ui/hud/i_backbutton_handler.h"

// The back key taps the first of these buttons that is shown. None are named: the one beside it.
//
//   <ButtonView/><ButtonViewBackButtonTrigger/>
class ButtonViewBackButtonTrigger : public Component, public IBackbuttonHandler {
 public:
  std::vector<Handle<ButtonViewLimited>> Buttons;

  void Initialise(Container& container) override;
  bool TriggerBackButton() override;

 private:
  DESCRIBE(Buttons)
};
