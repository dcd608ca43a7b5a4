#pragma once
#include "engine/scene/objects/component.h"

// Puts a scene's services and controllers together: what all scenes have, then the scene's own, and last the
// order in which they tick. Each scene's file has one such installer on a root.
class ControllerInstaller_Global : public Installer {
 public:
  void Install(Container& scene) final;

 protected:
  virtual void InstallScene(Container& scene) = 0;  // binds the scene's IMasterGameController at least
};

class ControllerInstaller_Splash : public ControllerInstaller_Global {
  void InstallScene(Container& scene) override;
};

class ControllerInstaller_Main : public ControllerInstaller_Global {
  void InstallScene(Container& scene) override;
};

class ControllerInstaller_DogInteraction : public ControllerInstaller_Global {
  void InstallScene(Container& scene) override;
};

class ControllerInstaller_YarnTestScene : public ControllerInstaller_Global {
  void InstallScene(Container& scene) override;
};
