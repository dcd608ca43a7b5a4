#pragma once
#include "engine/scene/objects/component.h"
#include "ui/hud/input_controller.h"

// Lets a button of a scene file open a window of the HUD: OnClick="InputButtonController.TriggerButton".
// Nothing in the game uses it yet.
class InputButtonController : public Component {
 public:
  void TriggerButton() {
    if (const auto inputController = GetContainer().Find<InputController>()) inputController->TriggerButton(_button);
  }

 private:
  ButtonIDs _button = ButtonIDs::None;
  DESCRIBE(_button)
  CALLABLE(&InputButtonController::TriggerButton)
};
