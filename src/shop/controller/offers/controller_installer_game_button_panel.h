#pragma once
#include "engine/scene/objects/scene.h"

// Gives the HUD's panel the buttons of the shop's offers.
class ControllerInstaller_GameButtonPanel : public Installer {
 public:
  void Install(Container& panel) override;
};
