#pragma once
#include "engine/scene/files/references.h"

// The developers' templates in the sanctuary. The aids test no switch, so they are only made with developer features;
// and only when the game has started, for they look for the dogs once.
class ViewInstaller_Debug : public Installer {
 public:
  void Install(Container& scene) override;
  void Initialise(Container& scene) override;

 private:
  Template GraphyPrefab, _aids;
  DESCRIBE(GraphyPrefab, _aids)
};
