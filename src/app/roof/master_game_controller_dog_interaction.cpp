/*
 * Brings up the story stage with a small set of services. SetupController shows the loading screen
 * and runs LoadGame; then the unlocks are set up, and only their callback leads to SetupServices,
 * which opens the stage and starts the save loop.
 */
#include "app/roof/master_game_controller_dog_interaction.h"

#include "app/state/persistence_manager.h"
#include "content/downloads/server_dlc_settings_manager.h"
#include "dogs/model/dog_item_manager.h"
#include "events/core/lt_event_manager.h"
#include "quests/model/level_up_manager.h"
#include "quests/model/unlock_manager.h"
#include "stories/controller/scene/dog_interaction_controller.h"
#include "tutorial/model/i_tutorial_manager.h"

void MasterGameController_DogInteraction::Initialise(Container&) {
  MakeSharedServices();
  MakeServices<ServerDLCSettingsManager, UnlockManager, LevelUpManager, DogItemManager, DogInteractionController>();
}

void MasterGameController_DogInteraction::SetupController() {
  MasterGameController::SetupController();
  _loadingUI.ShowUI(true, true);
  LoadGame({*this, [this] { _container.Get<UnlockManager>().Setup({*this, [this] { SetupServices(); }}); }});
}

void MasterGameController_DogInteraction::SetupServices() {
  _container.Get<ITutorialManager>().UnlockMilestones();
  _container.Get<ITutorialManager>().StartNextQueuedTutorial();
  _container.Get<LevelUpManager>().PerformSetup();
  _container.Get<DogItemManager>().Setup({});
  _container.Get<LTEventManager>().OnGameLoadComplete();
  OpenStage();
  // Comes after the full load, so the loop has a complete game to save.
  _persistenceManager.StartSaveLoop();
  _container.Get<ServerDLCSettingsManager>().HandleGameLoadComplete();
}

void MasterGameController_DogInteraction::OpenStage() {
  auto& stage = _container.Get<DogInteractionController>();
  // Added before the stage is initialised; if that finished loading at once, a later handler would
  // miss it and the loading screen would stay.
  stage.OnLoadingComplete.Add(*this, [this] { _loadingUI.ShowUI(false, false); });
  InitialiseChildController(stage);
}
