#pragma once
#include "engine/scene/widgets/button.h"
#include "ui/hud/button_ids.h"

class ButtonManager;

// Hides something, or makes a button grey, until the player has been given a button of the HUD.
class ButtonDeactivator : public Component {
 public:
  void OnStart() override;

 private:
  void Apply(ButtonIDs activeButtons);

  ButtonIDs _buttonID = ButtonIDs::None;
  Handle<Object> _toDisable;
  Handle<Button> _buttonToDeactivate;
  DESCRIBE(_buttonID, _toDisable, _buttonToDeactivate)
};
