/*
 * The base class binds what the live stream scenes share, and each scene calls it before adding
 * its own. Both then bind the same factory type, but to different controllers, so code that asks
 * for the factory needn't know which scene it is in.
 */
#include "app/roof/controller_installer_live_stream.h"

#include "app/mail/server_mail_controller.h"
#include "app/roof/master_game_controller_ls.h"
#include "dogs/dogs_installer.h"
#include "livestream/controller/tutorial/live_stream_controller_tutorial.h"
#include "livestream/controller/tutorial/live_stream_tutorial_controller.h"
#include "livestream/live_stream_installer.h"
#include "profile/profile_installer.h"
#include "services/services_installer.h"
#include "tutorial/tutorial_installer.h"
#include "ui/hud/back_button_controller.h"
#include "world/world_installer.h"

void LiveStreamInstaller::InstallScene(Container& scene) {
  scene.Bind<MasterGameController_LS, IMasterGameController>(Container::When::Start);
  scene.Bind<ServerMailController>();
  scene.Bind<BackButtonController>();
  InstallZoneControllers(scene);
  InstallDogsOfZone(scene);
  InstallSettingsWindow(scene);
  InstallNotifications(scene);
  InstallGuidance(scene);
  InstallLiveStreamPlay(scene);
  InstallLiveStreamBehaviours(scene);
}

void LiveStreamInstallerMain::InstallScene(Container& scene) {
  // The override replaces the base's version, so without this call the scene would lack its master
  // controller and all the shared features.
  LiveStreamInstaller::InstallScene(scene);
  scene.BindFactory<LiveStreamController_LS::Factory, LiveStreamController_LS>();
}

void LiveStreamInstallerTutorial::InstallScene(Container& scene) {
  LiveStreamInstaller::InstallScene(scene);
  scene.Bind<LiveStreamTutorialController>(Container::When::Start);
  // Asked for as LiveStreamController_LS::Factory, but here it makes the tutorial's controller.
  scene.BindFactory<LiveStreamController_LS::Factory, LiveStreamController_Tutorial>();
}
