/*
 * Fills the containers that the game is put together from, one function for each part: data for
 * the whole app, models for a scene, the way in from the sanctuary, and the play and dog
 * behaviours of a stream scene. Many bindings pair a general factory type with the stream's own
 * class, so code that asks for the general type gets the stream's version without knowing it. The
 * HUD button is the exception: it is added to an object that must already be there.
 */
#include "livestream/live_stream_installer.h"

#include "app/settings/read_settings.h"
#include "app/state/game_server_data.h"
#include "dogs/controller/behaviours/dog_greeting_behaviour.h"
#include "dogs/controller/behaviours/dog_walk_behaviour.h"
#include "livestream/controller/dogs/dog_anticipation_behaviour_ls.h"
#include "livestream/controller/dogs/dog_petting_behaviour_ls.h"
#include "livestream/controller/dogs/idle_behaviour_ls.h"
#include "livestream/controller/dogs/interaction_handler_ls.h"
#include "livestream/controller/dogs/live_stream_dog_controller_instance.h"
#include "livestream/controller/launch/live_stream_launch_controller.h"
#include "livestream/controller/launch/live_stream_launch_item_select_controller.h"
#include "livestream/controller/level_select/live_stream_level_select_controller.h"
#include "livestream/controller/live_stream_scene_changer.h"
#include "livestream/controller/play/live_stream_inventory_controller.h"
#include "livestream/controller/play/live_stream_zone_action_spot_controller.h"
#include "livestream/controller/summary/live_stream_summary_controller.h"
#include "livestream/controller/tutorial/live_stream_skip_tutorial_controller.h"
#include "livestream/model/levels/live_stream_level_data.h"
#include "livestream/model/levels/live_stream_level_generator.h"
#include "livestream/model/levels/live_stream_request_generator.h"
#include "livestream/model/live_stream_executor.h"
#include "livestream/model/live_stream_level_manager.h"
#include "livestream/model/live_stream_manager.h"
#include "livestream/model/live_stream_power_level_manager.h"
#include "livestream/model/live_stream_tuning_constants.h"
#include "livestream/model/sanctuary_power_level_tuning_constants.h"
#include "ui/hud/hud_features.h"

void InstallLiveStreamData(Container& app) {
  // Reading is left to a function that the container calls. It holds the container by reference,
  // so it must not be run once the container is gone.
  app.BindMade<LiveStreamLevelData>([&app] {
    return std::make_shared<LiveStreamLevelData>(
        LiveStreamLevelData::Read(app.Get<AssetSource>().GetFile("", "settings/live_streams.json")));
  });
  BindSettings<SanctuaryPowerLevelTuningConstants>(app, "sanctuary_power");
  app.Bind<LiveStreamScenePersister>();
}

void InstallLiveStreamModels(Container& scene) {
  scene.Bind<LiveStreamLevelGenerator>();
  scene.Bind<LiveStreamRequestGenerator>();
  scene.Bind<LiveStreamLevelManager>();
  scene.Bind<LiveStreamManager>();
  // One manager bound under its own type and as a source of notifications too.
  scene.Bind<LiveStreamPowerLevelManager, ILiveStreamNotificationSource>();
}

void InstallLiveStreamEntrance(Container& sanctuary) {
  // The factory type that others ask for comes first, then the class that it makes.
  sanctuary.BindFactory<LiveStreamLevelSelectController::Factory, LiveStreamLevelSelectController>();
  sanctuary.BindFactory<LiveStreamLaunchController::Factory, LiveStreamLaunchController>();
  sanctuary.BindFactory<LiveStreamLaunchItemSelectController::Factory, LiveStreamLaunchItemSelectController>();
  sanctuary.Bind<LiveStreamSceneChanger>();
  // HudFeatures is fetched right here, so the sanctuary's container must be able to supply it
  // before this function is called.
  sanctuary.Get<HudFeatures>().AddWindow(ButtonIDs::LIVESTREAM, [&sanctuary](const ContextualOpenParams&) {
    // Read when the button opens the window and not at installation, so a level gained in between
    // counts.
    const int32_t level = sanctuary.Get<GameServerData>().SanctuaryData.Level;
    const auto window = sanctuary.Get<LiveStreamLevelSelectController::Factory>()(level);
    return HudFeatures::Window{window, window->OnLoadingComplete};
  });
}

void InstallLiveStreamPlay(Container& studio) {
  // The zones and dogs of a stream scene are made through the general factories, but come out as
  // the stream's own classes.
  studio.BindFactory<ZoneActionSpotController::Factory, LiveStreamZoneActionSpotController>();
  studio.BindFactory<DogController::Factory, LiveStreamDogControllerInstance>();
  BindSettings<LiveStreamTuningConstants>(studio, "live_stream_tuning");
  studio.Bind<LiveStreamExecutor>(Container::When::Start);
  // Bound here as well as in InstallLiveStreamEntrance, since leaving a stream needs it in the
  // studio's container just as entering one does in the sanctuary's.
  studio.Bind<LiveStreamSceneChanger>();
  // Its constructor does the whole setup, changing the rules and adding the request, so it has to
  // be made at the start and can't wait until somebody asks for it.
  studio.Bind<LiveStreamSkipTutorialController>(Container::When::Start);
  studio.BindFactory<LiveStreamInventoryController::Factory, LiveStreamInventoryController>();
  studio.BindFactory<LiveStreamSummaryController::Factory, LiveStreamSummaryController>();
}

void InstallLiveStreamBehaviours(Container& studio) {
  studio.BindFactory<IRootBehaviour::Factory, IdleBehaviour_LS>();
  studio.BindFactory<IBasicInteractionHandlerFactory, InteractionHandler_LS>();
  studio.BindFactory<DogPettingBehaviour::Factory, DogPettingBehaviour_LS>();
  studio.BindFactory<DogAnticipationBehaviourBase::Factory, DogAnticipationBehaviour_LS>();
  // Walking and greeting have no version for streams: their factories make the ordinary classes,
  // but still have to be bound in this container.
  studio.BindFactory<DogWalkBehaviour::Factory, DogWalkBehaviour>();
  studio.BindFactory<DogGreetingBehaviour::Factory, DogGreetingBehaviour>();
}
