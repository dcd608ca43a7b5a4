#pragma once
#include "app/roof/controller_installer_global.h"

// What both scenes of the live stream have. They differ in who leads through the stream.
class LiveStreamInstaller : public ControllerInstaller_Global {
 protected:
  void InstallScene(Container& scene) override;
};

class LiveStreamInstallerMain : public LiveStreamInstaller {
  void InstallScene(Container& scene) override;
};

class LiveStreamInstallerTutorial : public LiveStreamInstaller {
  void InstallScene(Container& scene) override;
};
