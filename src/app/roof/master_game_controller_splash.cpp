/*
 * Runs the title: it plays the jingle and shows the version, and StartGame calls OpenSanctuary
 * once the game has started. OpenSanctuary reports the start, completes the server's settings if
 * there are any, and leaves the scene change to the loading UI's callback, so "GameScene" loads
 * only when ShowUI has called back.
 */
#include "app/roof/master_game_controller_splash.h"

#include "app/audio/audio_controller.h"
#include "app/settings/application_settings.h"
#include "app/startup/view/interfaces/i_loading_version_view.h"
#include "content/downloads/server_dlc_settings_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "engine/scene/drawing/display.h"
#include "ui/scenes/i_scene_loader.h"

void MasterGameController_Splash::Initialise(Container&) { MakeServices<ServerDLCSettingsManager>(); }

void MasterGameController_Splash::SetupController() {
  _container.Get<ILocalisationManager>().LoadSystemStrings();
  MasterGameController::SetupController();
  _loadingUI.ShowUI(false, true);
  _loadingUI.SetFeedbackText("LOADING");
  Start(Hurry());
  StartGame({*this, [this] { OpenSanctuary(); }});
}

// What takes longer waits for the network, or for an answer of the player.
Task MasterGameController_Splash::Hurry() {
  // Held in the coroutine's own frame, so the rush outlasts the return to the caller and ends
  // after the three seconds.
  const Display::Rush rush;
  co_await Seconds(3);
}

void MasterGameController_Splash::SetupViews() {
  _audioController.StopAmbience();
  _audioController.PlayMusic("event:/Music/Jingle");
  _container.Get<ILoadingVersionView>().SetVersionText(_container.Get<ApplicationSettings>().Version);
}

void MasterGameController_Splash::OpenSanctuary() {
  LogAnalytic("StartupSceneLoaded");
  if (auto& settings = _container.Get<ServerDLCSettingsManager>(); settings.HasSettings())
    settings.HandleGameLoadComplete();
  _loadingUI.ShowUI(true, false, {*this, [this] { _container.Get<ISceneLoader>().LoadSceneAsync("GameScene"); }});
}
