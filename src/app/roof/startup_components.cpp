/*
 * Registers the components of the start-up with ComponentTypes: installers, loading, login and
 * error views. It is one function, to be run before any of these types is looked up there.
 */
#include "app/roof/startup_components.h"

#include "app/audio/game_audio_toggle.h"
#include "app/errors/view/error_view.h"
#include "app/roof/controller_installer_global.h"
#include "app/roof/controller_installer_live_stream.h"
#include "app/roof/view_installer_dog_interaction.h"
#include "app/roof/view_installer_global.h"
#include "app/startup/game_manager.h"
#include "app/startup/view/loading_ui_view.h"
#include "app/startup/view/login_ui_view.h"
#include "app/startup/view/splash_logo_switcher.h"
#include "engine/scene/files/component_types.h"

void AddStartupComponents() {
  ComponentTypes::Add<GameManager, GameAudioToggle, ControllerInstaller_Splash, ControllerInstaller_Main,
                      ViewInstaller_Splash, ViewInstaller_Main>();
  ComponentTypes::Add<ControllerInstaller_DogInteraction>();
  // SplashFeedbackView and SplashLoadingVersionView have no header of their own name above; they
  // come with one of the others, as the account panels below do.
  ComponentTypes::Add<LoadingUIView, SplashFeedbackView, SplashLoadingVersionView, SplashLogoSwitcher>();
  ComponentTypes::Add<LiveStreamInstallerMain, LiveStreamInstallerTutorial>();
  ComponentTypes::Add<LoginUIView, AvailableAccountsPanel, AvailableAccountPanel, ErrorView>();
  ComponentTypes::Add<ViewInstaller_DogInteraction>();
  ComponentTypes::Add<ControllerInstaller_YarnTestScene, ViewInstaller_YarnTestScene>();
}
