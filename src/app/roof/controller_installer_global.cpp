/*
 * Fills a scene's container in one fixed sequence, which each scene joins through InstallScene.
 * There it binds its own class as the IMasterGameController and then the features that it needs:
 * the main scene a long list, the splash scene none, the dog interaction and Yarn test scenes
 * mainly parts of the stories. What is bound in Install is there in each scene, so a service for
 * only some of them belongs in their InstallScene.
 */
#include "app/roof/controller_installer_global.h"

#include "app/audio/ambience_manager.h"
#include "app/audio/audio_controller.h"
#include "app/audio/settings_manager.h"
#include "app/controllers/controller_manager.h"
#include "app/errors/error_controller.h"
#include "app/mail/server_mail_controller.h"
#include "app/roof/master_game_controller_dog_interaction.h"
#include "app/roof/master_game_controller_main.h"
#include "app/roof/master_game_controller_splash.h"
#include "app/roof/master_game_controller_yarn_test_scene.h"
#include "app/roof/model_installer.h"
#include "app/startup/game_load_controller.h"
#include "app/startup/startable_manager.h"
#include "app/time/tick_manager.h"
#include "content/texts/name_manager.h"
#include "crafting/crafting_installer.h"
#include "crafting/kitchen_installer.h"
#include "crafting/model/grocery_manager.h"
#include "debug/controller/yarn_test/yarn_test_scene_controller.h"
#include "debug/debug_installer.h"
#include "dogs/controller/life/dog_controller.h"
#include "dogs/dogs_installer.h"
#include "dogs/model/dog_greeting_manager.h"
#include "dogs/model/dog_interaction_manager.h"
#include "economy/controller/beta_gift/beta_reward_manager.h"
#include "economy/controller/currencies/sanctuary_score_controller.h"
#include "economy/counters_installer.h"
#include "economy/donations_installer.h"
#include "economy/economy_installer.h"
#include "events/core/lt_event_manager.h"
#include "events/lt_event_installer.h"
#include "events/noticeboard/controller/notice_board_controller.h"
#include "livestream/live_stream_installer.h"
#include "livestream/model/live_stream_executor.h"
#include "profile/profile_installer.h"
#include "quests/controller/feedback/task_feedback_controller.h"
#include "quests/model/letters/quest_manager.h"
#include "quests/model/routine/routine_quest_manager.h"
#include "quests/quest_windows_installer.h"
#include "quests/quests_installer.h"
#include "services/services_installer.h"
#include "shop/controller/offers/forced_bundle_popup_controller.h"
#include "shop/model/shop_manager.h"
#include "shop/shop_installer.h"
#include "stories/stage/stage_installer.h"
#include "stories/stories_installer.h"
#include "tutorial/runner/tutorial_manager.h"
#include "tutorial/tutorial_installer.h"
#include "ui/popups/visitors.h"
#include "ui/ui_installer.h"
#include "world/world_installer.h"

// Final in the header, so a scene can add to this sequence but not change it. The tick order is
// set at the end, when both the shared and the scene's own bindings have been made.
void ControllerInstaller_Global::Install(Container& scene) {
  InstallModels(scene);
  LTEventInstaller::Install(scene);
  scene.Bind<ControllerManager>();
  // The only binding written out in this method that is marked for the start; the others in it
  // give no such time.
  scene.Bind<SettingsManager>(Container::When::Start);
  scene.Bind<AmbienceManager>();
  InstallWorldSharedControllers(scene);
  scene.Bind<StartableManager>();
  InstallUiSharedControllers(scene);
  InstallEconomySharedControllers(scene);
  InstallSmallRewardControllers(scene);
  InstallTaskFeedback(scene);
  InstallShopSharedControllers(scene);
  InstallStorySharedControllers(scene);
  scene.Bind<NameManager>();
  InstallTutorials(scene);
  InstallProfileSharedControllers(scene);
  InstallDebugSharedControllers(scene);
  scene.Bind<ErrorController>();
  scene.Bind<AudioController>();
  scene.Bind<GameLoadController>();
  // The one step that differs between scenes.
  InstallScene(scene);

  // One list serves all scenes. TickManager goes first, and models such as QuestManager and
  // ShopManager come before ControllerManager, so what they change in a tick is there for it in
  // the same tick. Moving a type changes who sees new values and who sees those of the tick
  // before. ErrorController, for example, isn't named here, so being bound doesn't put a
  // controller into this list.
  scene.TickInOrder<TickManager, RoutineQuestManager, QuestManager, ShopManager, GroceryManager, DogInteractionManager,
                    DogGreetingManager, LTEventManager, ControllerManager, TaskFeedbackController, TutorialManager,
                    Visitors, NoticeBoardController, ForcedBundlePopupController, SanctuaryScoreController,
                    LiveStreamExecutor>();
  // ControllerManager is in both lists and so gets a second, late turn, after which nothing else
  // is listed.
  scene.LateTickInOrder<ControllerManager>();
}

// Adds no features beyond the shared ones, not even the mail.
void ControllerInstaller_Splash::InstallScene(Container& scene) {
  scene.Bind<MasterGameController_Splash, IMasterGameController>(Container::When::Start);
}

void ControllerInstaller_Main::InstallScene(Container& scene) {
  scene.Bind<MasterGameController_Main, IMasterGameController>(Container::When::Start);
  // Bound here and not in Install, so that the splash scene, for one, opens no letters over its
  // own screen.
  scene.Bind<ServerMailController>();
  scene.Bind<BetaRewardManager>();
  InstallUiControllers(scene);
  InstallCounterControllers(scene);
  InstallWorldControllers(scene);
  InstallCraftingControllers(scene);
  InstallDogControllers(scene);
  InstallDogBehaviours(scene);
  InstallKitchenControllers(scene);
  InstallDonationControllers(scene);
  InstallNotifications(scene);
  InstallVideoCat(scene);
  InstallQuestControllers(scene);
  InstallQuestWindows(scene);
  InstallShopControllers(scene);
  InstallLiveStreamEntrance(scene);
  InstallStoryControllers(scene);
  InstallProfileControllers(scene);
  InstallGuidance(scene);
  InstallDebugControllers(scene);
}

void ControllerInstaller_DogInteraction::InstallScene(Container& scene) {
  scene.Bind<MasterGameController_DogInteraction, IMasterGameController>(Container::When::Start);
  // The main and Yarn test scenes call InstallStoryControllers instead; this scene takes the scene
  // part of the stories together with the stage.
  InstallStorySceneControllers(scene);
  InstallStageControllers(scene);
}

void ControllerInstaller_YarnTestScene::InstallScene(Container& scene) {
  // This scene doesn't call InstallDogControllers, so the factory for dogs is bound by itself.
  scene.BindFactory<DogController::Factory, DogController>();
  scene.Bind<MasterGameController_YarnTestScene, IMasterGameController>(Container::When::Start);
  InstallStoryControllers(scene);
  scene.Bind<YarnTestSceneController>();
}
