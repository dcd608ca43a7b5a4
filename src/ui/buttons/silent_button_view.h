#pragma once
#include "ui/buttons/button_view.h"

// One that covers the screen and only waits for a touch anywhere.
class SilentButtonView : public ButtonView {
 protected:
  void OnPointerClick() override {
    if (LimitClick()) OnButtonTap(*this);
  }

 private:
  DESCRIBE_MORE(ButtonView)
};
