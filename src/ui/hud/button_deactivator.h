#pragma once
#include "engine/scene/widgets/button.h"
#include "ui/hud/button_ids.h"

// Hides something, or makes a button grey, until the player has been given a button of the HUD, or has an
// unlock; the unlock decides where both are named. It looks again whenever the HUD's buttons change.
class ButtonDeactivator : public Component {
 public:
  void OnStart() override;

 private:
  void Apply();

  ButtonIDs _buttonID = ButtonIDs::None;
  bool _checkUnlockID = false;
  std::string _unlockID;
  Handle<Object> _toDisable;
  Handle<Button> _buttonToDeactivate;
  DESCRIBE(_buttonID, _checkUnlockID, _unlockID, _toDisable, _buttonToDeactivate)
};
