/*
 * Starts the live stream scene in two waits. SetupServices hands SetupItemServices to the item
 * manager, and only that callback loads the zone. ShowZone then hands RunFinalStartupTasks to the
 * loading UI, so the stream's controllers are initialised after the screen has gone.
 */
#include "app/roof/master_game_controller_ls.h"

#include "app/audio/audio_controller.h"
#include "app/mail/server_mail_controller.h"
#include "app/startup/startable_manager.h"
#include "app/state/game_server_data.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "crafting/model/workshop_recipe_manager.h"
#include "dogs/controller/life/dog_list_controller.h"
#include "dogs/model/dog_interaction_manager.h"
#include "dogs/model/dog_item_manager.h"
#include "dogs/model/dog_loyalty_manager.h"
#include "engine/core/log/log.h"
#include "events/core/lt_event_manager.h"
#include "livestream/controller/play/live_stream_controller_ls.h"
#include "livestream/model/live_stream_power_level_manager.h"
#include "platform/accounts/player_account_manager.h"
#include "quests/controller/feedback/task_feedback_controller.h"
#include "quests/model/level_up_manager.h"
#include "quests/model/unlock_manager.h"
#include "services/model/notifications/push_notification_manager.h"
#include "services/model/support/helpshift_manager.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "tutorial/model/i_tutorial_manager.h"
#include "ui/hud/back_button_controller.h"
#include "world/controller/navigation/navigation_controller.h"
#include "world/controller/zone/zone_controller.h"

// The parameter goes unused because the constructor has already kept the container.
void MasterGameController_LS::Initialise(Container&) {
  MakeSharedServices();
  MakeServices<StartableManager, UnlockManager, LevelUpManager, LiveStreamPowerLevelManager>();
  MakeServices<ZoneController, NavigationController, GuidanceController, BackButtonController,
               TaskFeedbackController>();
  MakeServices<DogListController, DogItemManager, DogLoyaltyManager, DogInteractionManager>();
  MakeServices<KitchenRecipeManager, WorkshopRecipeManager>();
  MakeServices<PlayerAccountManager, HelpshiftManager, ServerMailController, PushNotificationManager>();
}

void MasterGameController_LS::SetupServices() {
  _container.Get<LevelUpManager>().PerformSetup();
  _container.Get<ITutorialManager>().UnlockMilestones();
  // Everything that follows hangs on this callback, LoadZone included: without it the scene stays
  // behind the loading screen.
  _container.Get<DogItemManager>().Setup({*this, [this] { SetupItemServices(); }});
}

// Those that need the catalogue of items.
void MasterGameController_LS::SetupItemServices() {
  _container.Get<DogLoyaltyManager>().Setup();
  _container.Get<DogInteractionManager>().Setup();
  // The empty callback means that nothing waits for the kitchen recipes; the workshop's setup and
  // LoadZone follow right away.
  _container.Get<KitchenRecipeManager>().PerformSetup({});
  _container.Get<WorkshopRecipeManager>().PerformSetup();
  LoadZone();
  InitialiseChildController(_container.Get<ServerMailController>());
}

void MasterGameController_LS::ShowZone() {
  // The final tasks are the callback of the fade, not the next statement, so no tutorial or stream
  // begins under the loading screen.
  _loadingUI.ShowUI(false, false, {*this, [this] { RunFinalStartupTasks(); }});
}

void MasterGameController_LS::RunFinalStartupTasks() {
  Log::Plain("Zone and Dog controllers Loaded.  Fading complete");
  InitialiseChildController(_container.Get<TaskFeedbackController>());
  InitialiseChildController(_container.Get<GuidanceController>());
  InitialiseChildController(_container.Get<BackButtonController>());
  // The container gives a factory, and the second pair of parentheses calls it to make the
  // controller. That is why Initialise doesn't name the controller itself.
  InitialiseChildController(*_container.Get<LiveStreamController_LS::Factory>()());
  _container.Get<ITutorialManager>().StartNextQueuedTutorial();
  StartZone();
  LogAnalytic("StartupComplete");
  // Reported last, when the controllers above are initialised and the zone has been started.
  _container.Get<LTEventManager>().OnGameLoadComplete();
}

void MasterGameController_LS::SetupViews() {
  // A player without a name yet hears no music from here.
  if (!_gameServerData.ProfileData.PlayerName.empty()) _audioController.PlayMusic();
}
