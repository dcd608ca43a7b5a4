#pragma once
#include "engine/scene/objects/component.h"

// Brings the popups that explain items and unlocks into a scene that shows them.
class ControllerInstaller_Info : public Installer {
 public:
  void Install(Container& scene) override;
};

void AddInfoComponents();  // for scene files
