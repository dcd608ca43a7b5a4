/*
 * Turns a freshly started scene into a loaded game through a chain of steps, most of which hand
 * the next one over as their completion callback. LoadGame parks the caller's callback in
 * _onLoaded, and the chain runs from StartGame through content, database, saved state, table rows,
 * constants and reward tables to LoadUIControllers, which finally calls it. A step that doesn't
 * call back ends the chain there. The order matters: state is completed only once the tables are
 * open, and both data objects are marked as loaded only after dogs and zones have their rows.
 */
#include "app/roof/master_game_controller.h"

#include "app/analytics/analytics_manager.h"
#include "app/audio/audio_controller.h"
#include "app/audio/game_audio_toggle.h"
#include "app/audio/settings_manager.h"
#include "app/errors/error_controller.h"
#include "app/settings/application_settings.h"
#include "app/startup/game_load_controller.h"
#include "app/startup/game_load_manager.h"
#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "app/state/persistence_manager.h"
#include "app/time/tick_manager.h"
#include "content/bundles/asset_bundle_manager.h"
#include "content/downloads/dlc_retriever.h"
#include "content/tables/constants_manager.h"
#include "content/tables/database_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "economy/controller/currencies/currency_tracker_controller.h"
#include "economy/controller/reward_queue/reward_display_controller.h"
#include "economy/model/currencies/currency_cap_manager.h"
#include "economy/model/donations/donation_coin_manager.h"
#include "economy/model/rewards/reward_manager.h"
#include "engine/core/log/log.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/objects/object.h"
#include "events/core/lt_event_manager.h"
#include "events/noticeboard/controller/notice_board_controller.h"
#include "platform/settings/platform_settings_manager.h"
#include "quests/model/routine/quest_gacha_box_manager.h"
#include "tutorial/controller/tutorial_controller.h"
#include "tutorial/model/i_tutorial_manager.h"
#include "tutorial/scripts/tutorial_factory.h"
#include "ui/popups/popup_controller.h"
#include "ui/scenes/i_scene_loader.h"
#include "world/model/map_manager.h"

// The services are references into the container, which must therefore outlive this controller.
// The loading UI is a member built here, so each master has one of its own.
MasterGameController::MasterGameController(Container& container)
    : _container(container),
      _gameServerData(container.Get<GameServerData>()),
      _persistenceManager(container.Get<PersistenceManager>()),
      _popupController(container.Get<PopupController>()),
      _audioController(container.Get<AudioController>()),
      _loadingUI(container),
      _gameLocalData(container.Get<GameLocalData>()),
      _gameLoadManager(container.Get<GameLoadManager>()),
      _databaseManager(container.Get<DatabaseManager>()),
      _constantsManager(container.Get<ConstantsManager>()),
      _errorController(container.Get<ErrorController>()) {}

// The results are dropped: Get is called only so that the services exist. The fold in MakeServices
// asks for them from left to right, so the order of these lists is the order of the requests.
void MasterGameController::MakeSharedServices() {
  MakeServices<ISceneLoader, ApplicationSettings, TickManager, AssetBundleManager, ILocalisationManager,
               PlatformSettingsManager, DLCRetriever, AnalyticsManager, SettingsManager, GameLoadController>();
  MakeServices<MapManager, CurrencyCapManager, DonationCoinManager, CurrencyTrackerController, RewardManager,
               RewardDisplayController, QuestGachaBoxManager>();
  MakeServices<ITutorialManager, TutorialController, TutorialFactory>();
  MakeServices<LTEventManager, NoticeBoardController>();
}

void MasterGameController::SetupController() {
  // Connected before the error controller is initialised, so that a reset requested during its
  // setup already reaches Restart.
  _errorController.OnResetRequested.Add<&GameLoadManager::Restart>(_gameLoadManager);
  InitialiseChildController(_errorController);
  InitialiseChildController(_popupController);
  InitialiseChildController(_audioController);
  InitialiseChildController(_container.Get<NoticeBoardController>());
  InitialiseChildController(_container.Get<GameLoadController>());
}

// A save that waited for one under way would come after the next load.
void MasterGameController::CleanupController() {
  // The game is saved only if saving has started, while the local data below is written at every
  // cleanup, even when loading never got to its end.
  if (_persistenceManager.IsSavingStarted()) _persistenceManager.SaveGame(nullptr);
  _gameLocalData.SaveState(false);
}

// Adds the scene to the event, so that the same name sent by different masters can be told apart:
// "StartupDataLoaded" from the story stage carries "YarnScene".
void MasterGameController::LogAnalytic(std::string_view eventName) const {
  _container.Get<AnalyticsManager>().LogAnalytic(eventName, {{"SceneID", std::string(SceneID())}});
}

void MasterGameController::StartGame(Callback<> onReady) {
  // Read first because LoadAudioToggler takes its starting value from it. The result is ignored
  // here; PostDataLoad reads the state again and makes a default one if that fails.
  _gameLocalData.LoadState();
  _container.Get<SettingsManager>().ApplySettings();
  LoadAudioToggler();
  _gameLoadManager.StartGameLoadSequence(std::move(onReady));
}

void MasterGameController::LoadAudioToggler() {
  const Handle<Camera> camera = Camera::Main();
  // A scene may have no main camera, or one without a toggle. Both end in a null handle and leave
  // the audio as it is.
  const Handle<GameAudioToggle> toggle = camera ? camera->Owner().Get<GameAudioToggle>() : nullptr;
  if (!toggle) return;
  // The present value is set by hand because the subscription below hears only of later changes.
  toggle->SetIgnoreBackgroundAudio(_gameLocalData.IgnoreBackgroundAudio);
  _gameLocalData.IgnoreBackgroundAudio.OnValueUpdated.Add(
      *toggle, [toggle](bool, bool ignores) { toggle->SetIgnoreBackgroundAudio(ignores); });
}

void MasterGameController::LoadGame(Callback<> onCompleteCallback) {
  // Stored before StartGame, since steps already done in this run answer at once and the chain
  // could reach its end before StartGame returns. There is room for one callback, so a second
  // LoadGame under way would replace the first one's.
  _onLoaded = std::move(onCompleteCallback);
  StartGame(Then(&MasterGameController::LoadContent));
}

void MasterGameController::LoadContent() {
  const auto& settings = _container.Get<PlatformSettingsManager>();
  const int32_t build = _container.Get<ApplicationSettings>().BuildNumber();
  // Settings that never arrived and settings without an address both give an empty string, which
  // skips the download.
  std::string endPoint = settings.Data ? settings.Data->dlc_url.value_or("") : "";
  if (endPoint.empty()) return OpenDatabase();  // with what came with the program
  // Keeps the joint to a single slash: "base/" with version "12" becomes "base/12", not
  // "base//12". Without a version the address ends in the slash.
  if (endPoint.ends_with('/')) endPoint.pop_back();
  endPoint += "/" + settings.GetDLCVersion(build).value_or("");
  Log::Plain("Loading DLC from " + endPoint);
  Start(DownloadContent(std::move(endPoint)));
}

// A download that a restart left under way is finished first.
Task MasterGameController::DownloadContent(std::string endPoint) {
  DLCRetriever& retriever = _container.Get<DLCRetriever>();
  // The new address is set only after the wait, so a running download keeps its own. endPoint is
  // taken by value and thus lives in the coroutine's frame until then.
  if (retriever.InProgress()) co_await Until([&retriever] { return !retriever.InProgress(); });
  retriever.SetDLCEndPoint(std::move(endPoint));
  retriever.RetrieveManifestAndRequiredDLC(false, {*this, [this](bool isSuccess) {
                                                     Log::Plain(Format("DLC Download Successful: {0}", {isSuccess}));
                                                     // A failed download goes on as well; whether the
                                                     // game can start is decided by the bundle that
                                                     // OpenDatabase finds.
                                                     OpenDatabase();
                                                   }});
}

// A game without its tables would put away for good what it can't find there, such as all placed furniture.
void MasterGameController::OpenDatabase() {
  static constexpr std::string_view Database = "Database";
  auto& bundles = _container.Get<AssetBundleManager>();
  bundles.LoadAssetBundle(Database, {*this, [this, &bundles] {
                                       // The callback brings no result, so the bundle itself is
                                       // asked. If it is missing, the error is shown and the chain
                                       // stops: _onLoaded isn't called, and nothing that waits for
                                       // it begins.
                                       if (bundles.IsBundleLoaded(Database)) return SetupDatabase();
                                       _container.Get<GameLoadController>().ShowContentError();
                                     }});
}

void MasterGameController::SetupDatabase() {
  _container.Get<ILocalisationManager>().LoadDLCLanguageStrings();
  _databaseManager.SetupDatabase(Then(&MasterGameController::PostDataLoad));
}

void MasterGameController::PostDataLoad() {
  Log::Plain("PostDataLoad");
  _gameServerData.RegisterManagers(_container);
  // A level below 1 means that there is no game to continue: 0 gets the default state, 1 or more
  // keeps what was loaded. Both then pass through PostDeserialise.
  if (_gameServerData.SanctuaryData.Level < 1) {
    Log::Plain("Resetting GameServerData to default");
    _gameServerData.GenerateDefaultState();
  }
  _gameServerData.PostDeserialise();
  _container.Get<TickManager>().FollowClockBack();
  if (!_gameLocalData.LoadState()) _gameLocalData.GenerateDefaultState();
  _gameLocalData.PostDeserialise();
  _container.Get<QuestGachaBoxManager>().Initialize();
  PostServerDataLoad();
}

// Dogs and zones know their rows before anybody else asks them for something.
void MasterGameController::PostServerDataLoad() {
  Log::Plain("PostServerDataLoad");
  // The handles point at the dogs and zones inside the game data, so the rows are filled in place
  // and nothing is copied back.
  std::vector<Handle<IDBPopulator<DogDescription>>> dogs;
  for (const auto& dog : _gameServerData.DogData.ActiveDogs) dogs.emplace_back(dog.get());
  std::vector<Handle<IDBPopulator<ZoneDefinition>>> zones;
  for (ZoneMap& zone : _gameServerData.ZoneData.ZoneMaps) zones.emplace_back(&zone);
  _databaseManager.DogDescriptions.PopulateChildren(std::move(dogs),
                                                    {*this, [this, zones = std::move(zones)] {
                                                       // Zones wait until the dogs are done. The captured
                                                       // list is const inside this lambda, so it is passed
                                                       // on without a move.
                                                       _databaseManager.ZoneDefinitions.PopulateChildren(
                                                           zones, Then(&MasterGameController::LoadZoneMap));
                                                     }});
}

void MasterGameController::LoadZoneMap() {
  for (const auto& dog : _gameServerData.DogData.ActiveDogs)
    if (dog->Description) dog->CalculateLoyaltyCollected(false);
  _container.Get<MapManager>().LoadZoneDetailDimensions(Then(&MasterGameController::ImportConstants));
}

void MasterGameController::ImportConstants() {
  // Both are marked as loaded before the managers and the currency tracker below start working
  // with them.
  _gameServerData.SetLoadComplete();
  _gameLocalData.SetLoadComplete();
  _container.Get<CurrencyCapManager>().UpdateCap();
  _container.Get<DonationCoinManager>().Initialize();
  LogAnalytic("StartupDataLoaded");
  InitialiseChildController(_container.Get<CurrencyTrackerController>());
  _constantsManager.ImportConstantsAsync(Then(&MasterGameController::LoadRewardTables));
}

void MasterGameController::LoadRewardTables() {
  _container.Get<RewardManager>().LoadTables(Then(&MasterGameController::LoadUIControllers));
}

void MasterGameController::LoadUIControllers() {
  // Built before the tutorial controller is initialised, so that it finds the tutorials in place.
  _container.Get<TutorialFactory>().BuildTutorials();
  InitialiseChildController(_container.Get<TutorialController>());
  InitialiseChildController(_container.Get<RewardDisplayController>());
  // Empties _onLoaded before calling what it held, so that a callback that starts another load can
  // store its own without losing it.
  std::exchange(_onLoaded, {})();
}
