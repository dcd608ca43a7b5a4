/*
 * Ties a scene to the services of its container: OnStart wakes the scene's master controller,
 * leaving the app forces a save, and each late update passes queued device state on. Initialise
 * has to come first, since the other methods use the pointers it sets.
 */
#include "app/startup/game_manager.h"

#include "app/controllers/controller_manager.h"
#include "app/state/game_local_data.h"
#include "app/state/persistence_manager.h"
#include "app/time/game_runtime_manager.h"
#include "ui/hud/input_controller.h"
#include "ui/scenes/i_scene_loader.h"

void GameManager::Initialise(Container& container) {
  _controllerManager = &container.Get<ControllerManager>();
  _gameLocalData = &container.Get<GameLocalData>();
  _persistenceManager = &container.Get<PersistenceManager>();
}

void GameManager::OnStart() {
  Container& container = GetContainer();
  // Connected before the master controller is started, so that its removal on unloading is already
  // arranged.
  container.Get<ISceneLoader>().OnSceneUnloading.Add<&ControllerManager::DestroyMasterController>(*_controllerManager);
  _controllerManager->DeferredGameStart(dynamic_cast<ControllerBase&>(container.Get<IMasterGameController>()));
  container.Get<GameRuntimeManager>().OnAppLeft.Add<&GameManager::HandleAppLeft>(*this);
}

void GameManager::HandleAppLeft() {
  Log::Plain("Lost paused, forcing data save");
  _gameLocalData->SaveState(false);
  _persistenceManager->SaveGame(nullptr);  // not behind a save under way: the process may not live that long
}

void GameManager::OpenDebugMenu() {
  // Without an input controller in the container the call does nothing.
  if (const auto input = GetContainer().Find<InputController>()) input->TriggerButton(ButtonIDs::DEBUG);
}

void GameManager::OnLateUpdate() { _gameLocalData->SaveStateQueued(); }
