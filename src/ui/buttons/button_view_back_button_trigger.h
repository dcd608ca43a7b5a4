#pragma once
#include <vector>

#include "ui/buttons/button_view_limited.h"
#include "ui/hud/window_back_key.h"

// The back key taps the first of these buttons that is shown. None are named: the one beside it.
//
//   <ButtonView/><ButtonViewBackButtonTrigger/>
class ButtonViewBackButtonTrigger : public WindowBackKey {
 public:
  std::vector<Handle<ButtonViewLimited>> Buttons;

  void Initialise(Container& container) override;
  bool TriggerBackButton() override;

 private:
  DESCRIBE(Buttons)
};
