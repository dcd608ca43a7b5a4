/*
 * Brings up a scene in a chain of callbacks: saved game, unlocks, services, then zone, navigation,
 * item catalogue and dogs, and at the end ShowZone. Each link starts the next, so a part that
 * never reports its loading stops the chain there. Between SetupServices and LoadZone, and between
 * ShowZone and StartZone, the derived class leads.
 */
#include "app/roof/master_game_controller_zone.h"

#include "app/audio/audio_controller.h"
#include "app/startup/startable_manager.h"
#include "app/state/persistence_manager.h"
#include "dogs/controller/life/dog_list_controller.h"
#include "dogs/model/dog_item_manager.h"
#include "engine/core/log/log.h"
#include "platform/accounts/player_account_manager.h"
#include "quests/model/level_up_manager.h"
#include "quests/model/unlock_manager.h"
#include "services/model/notifications/push_notification_manager.h"
#include "services/model/support/helpshift_manager.h"
#include "world/controller/navigation/navigation_controller.h"
#include "world/controller/zone/zone_controller.h"

void MasterGameController_Zone::SetupController() {
  MasterGameController::SetupController();
  _loadingUI.ShowUI(true, true);
  _loadingUI.SetFeedbackText("LOGIN_LOAD_GAME_DATA");
  LoadGame({*this, [this] { _container.Get<UnlockManager>().Setup({*this, [this] { SetupServices(); }}); }});
}

// Load counts down from 2: one for the zone's OnLoadingComplete, one for the end of its setup. So
// LoadNavigation waits for both, even if the zone reports while it is still being initialised.
void MasterGameController_Zone::LoadZone() { Load<ZoneController>(&MasterGameController_Zone::LoadNavigation); }

void MasterGameController_Zone::LoadNavigation() {
  _loadingUI.SetFeedbackText("LOADING_NAVIGATION");
  Load<NavigationController>(&MasterGameController_Zone::LoadDogs);
}

// Not before the catalogue of items: what follows the dogs replays the time that they have missed.
void MasterGameController_Zone::LoadDogs() {
  _loadingUI.SetFeedbackText("LOOKING_FOR_DOGS");
  // Only the moment of the answer counts here; the items that it brings go unused.
  _container.Get<DogItemManager>().GetAllItemsAsync(
      {*this, [this](const auto&) { Load<DogListController>(&MasterGameController_Zone::HandleDogsLoaded); }});
}

void MasterGameController_Zone::HandleDogsLoaded() {
  Log::Plain("Zone and Dog controllers Loaded. Starting Fadeout");
  _loadingUI.SetFeedbackText("FOUND_ALL_DOGS");
  ShowZone();
}

void MasterGameController_Zone::StartZone() {
  _persistenceManager.StartSaveLoop();
  _audioController.PlayAmbience();
  _container.Get<StartableManager>().TriggerGameStart();
  _container.Get<PushNotificationManager>().Setup();
  _container.Get<HelpshiftManager>().InitialiseHelpshift();
  _container.Get<HelpshiftManager>().LoginPlayer(_container.Get<PlayerAccountManager>().AccountID());
}

void MasterGameController_Zone::CleanupController() {
  _container.Get<LevelUpManager>().PerformCleanup();
  MasterGameController::CleanupController();
}

// Ends what StartZone began to play.
void MasterGameController_Zone::CleanupViews() { _audioController.StopAmbience(); }
