/*
 * Starts the sanctuary, the scene with the largest set of services. SetupServices prepares the
 * managers, then starts two strands: the item catalogue leading to SetupItemServices, and a group
 * of controllers leading to LoadZone. ShowZone uncovers the zone and goes straight on to
 * RunFinalStartupTasks, which initialises the remaining controllers and reports the load as
 * complete. The beta reward check comes last, and its callback, WelcomePlayer, settles an
 * interrupted stream. CleanupController puts the shop, groceries and milestones away before the
 * base class does its part.
 */
#include "app/roof/master_game_controller_main.h"

#include "app/audio/audio_controller.h"
#include "app/mail/server_mail_controller.h"
#include "app/startup/startable_manager.h"
#include "app/state/game_server_data.h"
#include "content/downloads/server_dlc_settings_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "crafting/model/grocery_manager.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "crafting/model/workshop_recipe_manager.h"
#include "debug/controller/menu/debug_graphy_controller.h"
#include "debug/controller/reset/demo_reset_controller.h"
#include "dogs/controller/info/dog_info_ui_controller.h"
#include "dogs/controller/life/dog_list_controller.h"
#include "dogs/model/dog_interaction_manager.h"
#include "dogs/model/dog_item_manager.h"
#include "dogs/model/dog_loyalty_manager.h"
#include "economy/controller/beta_gift/beta_reward_manager.h"
#include "economy/controller/buffs/buff_controller.h"
#include "economy/controller/currencies/main_currency_controller.h"
#include "economy/controller/dig/lucky_dig_controller.h"
#include "economy/model/buffs/buff_manager.h"
#include "engine/core/log/log.h"
#include "events/core/lt_event_manager.h"
#include "livestream/model/live_stream_manager.h"
#include "livestream/model/live_stream_power_level_manager.h"
#include "platform/accounts/player_account_manager.h"
#include "profile/controller/creation/profile_master_controller.h"
#include "profile/controller/news/news_download_controller.h"
#include "quests/controller/feedback/task_feedback_controller.h"
#include "quests/model/letters/i_quest_manager.h"
#include "quests/model/level_up_manager.h"
#include "quests/model/progress/milestone_checklist_manager.h"
#include "quests/model/routine/routine_quest_manager.h"
#include "quests/model/unlock_manager.h"
#include "services/controller/cat/video_ad_offer_controller.h"
#include "services/model/achievements/achievement_manager.h"
#include "services/model/achievements/leaderboard_manager.h"
#include "services/model/notifications/push_notification_manager.h"
#include "services/model/support/helpshift_manager.h"
#include "services/model/support/zendesk_manager.h"
#include "shop/model/shop_manager.h"
#include "shop/model/shop_pack_purchase_manager.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "tutorial/model/i_tutorial_manager.h"
#include "ui/hud/back_button_controller.h"
#include "ui/hud/cooldown_controller.h"
#include "ui/hud/input_controller.h"
#include "ui/popups/popup_controller.h"
#include "world/controller/cleanup/cleanup_master_controller.h"
#include "world/controller/cleanup/interaction_controller.h"
#include "world/controller/navigation/navigation_controller.h"
#include "world/controller/zone/zone_controller.h"
#include "world/view/interfaces/i_camera_dragger.h"

// Most of these are asked for again in the later steps. Naming them here has them made before
// loading begins, so their constructors can subscribe in time.
void MasterGameController_Main::Initialise(Container&) {
  MakeSharedServices();
  MakeServices<StartableManager, ServerDLCSettingsManager, UnlockManager, LevelUpManager>();
  MakeServices<LiveStreamManager, LiveStreamPowerLevelManager>();
  MakeServices<ICameraDragger, ZoneController, NavigationController, InteractionController, CleanupMasterController>();
  MakeServices<DogListController, DogInfoUIController, DogItemManager, DogLoyaltyManager, DogInteractionManager>();
  MakeServices<InputController, BackButtonController, CooldownController, GuidanceController>();
  MakeServices<IQuestManager, RoutineQuestManager, MilestoneChecklistManager>();
  MakeServices<PlayerAccountManager, HelpshiftManager, ZendeskManager>();
  MakeServices<ProfileMasterController, ServerMailController, TaskFeedbackController, BetaRewardManager>();
  MakeServices<NewsDownloadController>();
  MakeServices<ShopManager, ShopPackPurchaseManager>();
  MakeServices<GroceryManager, KitchenRecipeManager, WorkshopRecipeManager>();
  MakeServices<MainCurrencyController, BuffManager, BuffController, LuckyDigController>();
  MakeServices<AchievementManager, LeaderboardManager, PushNotificationManager, VideoAdOfferController>();
  MakeServices<DemoResetController, DebugGraphyController>();
}

void MasterGameController_Main::SetupServices() {
  _container.Get<LevelUpManager>().PerformSetup();
  _container.Get<IQuestManager>().OnGameLoaded();
  _container.Get<ShopManager>().SetupShopData();
  _container.Get<ShopPackPurchaseManager>().Initialize();
  _container.Get<GroceryManager>().SetupGroceryData();
  _container.Get<ITutorialManager>().UnlockMilestones();
  // LoadZone doesn't wait for this callback, as it hangs on the controllers below. Code on the way
  // to the zone can't count on SetupItemServices having run.
  _container.Get<DogItemManager>().Setup({*this, [this] { SetupItemServices(); }});
  const auto announceZone = [this] { _loadingUI.SetFeedbackText("LOADING_SANCTUARY"); };
  // Added before Load, because InputController is among the controllers loaded there and might
  // finish at once; the text would then never change.
  _container.Get<InputController>().OnLoadingComplete.Add(*this, announceZone);
  Load<InputController, BackButtonController, ProfileMasterController, ServerMailController, MainCurrencyController>(
      &MasterGameController_Main::LoadZone);
}

// Those that need the catalogue of items.
void MasterGameController_Main::SetupItemServices() {
  // Workshop recipes and routine quests wait for the kitchen recipes, in this order. Loyalty and
  // interactions, set up below, don't, so they may run before or after this.
  const auto afterKitchen = [this] {
    _container.Get<WorkshopRecipeManager>().PerformSetup();
    _container.Get<RoutineQuestManager>().OnGameLoaded();
  };
  _container.Get<KitchenRecipeManager>().PerformSetup({*this, afterKitchen});
  _container.Get<DogLoyaltyManager>().Setup();
  _container.Get<DogInteractionManager>().Setup();
}

void MasterGameController_Main::ShowZone() {
  // If the view isn't where the player left it, a dog is brought into sight. This happens before
  // the loading screen goes, so that the player doesn't see the camera jump.
  if (!_container.Get<ZoneController>().IsWherePlayerLeft())
    _container.Get<DogListController>().ShowSomebody(_container.Get<ICameraDragger>());
  // No callback is given, so the setup below and the final tasks start without waiting for the
  // screen to fade.
  _loadingUI.ShowUI(false, false);
  _container.Get<AchievementManager>().DoSetup();
  _container.Get<LeaderboardManager>().DoSetup();
  RunFinalStartupTasks();
}

// Initialises the controllers that the zone can appear without, then starts the zone, and only
// then sets up what reports or reacts to a finished load. LTEventManager hears of the completed
// load after all controllers here are initialised, so they don't miss what it sets off.
void MasterGameController_Main::RunFinalStartupTasks() {
  Log::Plain("Zone and Dog controllers Loaded.  Fading complete");
  InitialiseChildController(_container.Get<TaskFeedbackController>());
  InitialiseChildController(_container.Get<InteractionController>());
  InitialiseChildController(_container.Get<DogInfoUIController>());
  InitialiseChildController(_container.Get<CleanupMasterController>());
  InitialiseChildController(_container.Get<CooldownController>());
  InitialiseChildController(_container.Get<GuidanceController>());
  InitialiseChildController(_container.Get<DemoResetController>());
  InitialiseChildController(_container.Get<NewsDownloadController>());
  InitialiseChildController(_container.Get<LuckyDigController>());
  InitialiseChildController(_container.Get<VideoAdOfferController>());
  InitialiseChildController(_container.Get<DebugGraphyController>());
  StartZone();
  auto& accounts = _container.Get<PlayerAccountManager>();
  // std::as_const picks the const form of UserGameData, while accounts itself stays modifiable for
  // the other argument.
  _container.Get<ZendeskManager>().InitialiseZendeskMenuActions(std::as_const(accounts).UserGameData(),
                                                                accounts.AccountInformation, 0, 0);
  _container.Get<MilestoneChecklistManager>().Setup();
  LogAnalytic("StartupComplete");
  // Only ever switches the quests on: if the tutorial hasn't got that far, the saved value stays
  // as it is.
  if (_gameServerData.TutorialData.IsShownRound()) _gameServerData.ComputerData.RoutineQuestData.QuestsActive = true;
  // The buffs are set up before their controller, which then starts with the manager ready.
  _container.Get<BuffManager>().PerformSetup();
  InitialiseChildController(_container.Get<BuffController>());
  _container.Get<LTEventManager>().OnGameLoadComplete();
  _container.Get<ServerDLCSettingsManager>().HandleGameLoadComplete();
  // The welcome waits for the check to answer, so that its dialogs come after the beta reward's.
  _container.Get<BetaRewardManager>().RunBetaRewardCheck({*this, [this] { WelcomePlayer(); }});
}

// A win that was cut off may bring a new level: by now everybody hears of what that unlocks, such as its tutorial.
void MasterGameController_Main::WelcomePlayer() {
  _container.Get<ITutorialManager>().StartNextQueuedTutorial();
  // Must be read before the stream is settled, since settling may raise the level. With 4 before
  // and 5 after, the player is told of a new level; with 4 and 4, only of the prizes. If there was
  // nothing to settle, no dialog about a win appears.
  const int32_t before = _gameServerData.SanctuaryData.Level;
  if (_container.Get<LiveStreamManager>().SettleCutOffStream()) TellOfWin(_gameServerData.SanctuaryData.Level > before);
  // Asked for in either case, after any dialog about a win.
  _popupController.ShowReviewPrompt();
}

void MasterGameController_Main::TellOfWin(bool isNewLevel) const {
  // The message is fetched and filled in here because it may hold the level: at level 5, "{0}"
  // becomes "5". The result is finished text and no longer a key, hence SkipMessageLocalisation
  // below. The title is still passed as a key.
  const std::string message =
      _container.Get<ILocalisationManager>().GetString(isNewLevel ? "LS_CUT_OFF_WIN" : "LS_CUT_OFF_PRIZES");
  const int32_t level = _gameServerData.SanctuaryData.Level;
  _popupController.ShowDialog({.Title = isNewLevel ? "LS_SUMMARY_LEVEL_UP" : "LS_SUMMARY_COMPLETE",
                               .Message = Format(message, {level}),
                               .SkipMessageLocalisation = true,
                               .Img = PopupImg::Happy});
}

void MasterGameController_Main::SetupViews() {
  // Music needs both a finished tutorial and a name. A new player who has only one of them starts
  // in silence.
  if (!_gameServerData.TutorialData.CompletedTutorials.empty() && !_gameServerData.ProfileData.PlayerName.empty())
    _audioController.PlayMusic();
}

void MasterGameController_Main::CleanupController() {
  // These three are cleaned up while the rest of the scene still stands; the base class's cleanup
  // must stay last.
  _container.Get<ShopManager>().Cleanup();
  _container.Get<GroceryManager>().Cleanup();
  _container.Get<MilestoneChecklistManager>().Cleanup();
  MasterGameController_Zone::CleanupController();
}
