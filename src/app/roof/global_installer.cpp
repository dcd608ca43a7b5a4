/*
 * Sets up what the whole app shares: first the component types, then the services. Most services
 * are bound by their type alone, while the settings and the platform server are put together by
 * functions. LoadSettings decides on the server's address and writes it back into the settings,
 * and MakePlatformServer reads it from there. The settings are bound before the other services
 * because InstallApp itself already reads them, for the downloads and for the limit on button
 * taps.
 */
#include "app/roof/global_installer.h"

#include "app/analytics/analytics_manager.h"
#include "app/audio/audio_interface.h"
#include "app/audio/dog_sounds.h"
#include "app/commands/command_manager.h"
#include "app/errors/log_handler_manager.h"
#include "app/errors/server_error_logger.h"
#include "app/roof/startup_components.h"
#include "app/settings/application_settings.h"
#include "app/settings/device_manager.h"
#include "app/settings/read_settings.h"
#include "app/startup/game_load_manager.h"
#include "app/state/data_upgrade_manager.h"
#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "app/state/persistence_looper.h"
#include "app/state/persistence_manager.h"
#include "app/time/game_runtime_manager.h"
#include "app/time/time_manager.h"
#include "content/bundles/asset_bundle_manager.h"
#include "content/downloads/dlc_manager.h"
#include "content/downloads/udlc_installer.h"
#include "content/tables/constants_manager.h"
#include "content/tables/database_manager.h"
#include "content/texts/localisation_manager.h"
#include "crafting/crafting_installer.h"
#include "crafting/kitchen_installer.h"
#include "debug/debug_installer.h"
#include "debug/slot_sample.h"
#include "dogs/model/dog_favorites_manager.h"
#include "dogs/view/dog_view_components.h"
#include "economy/counters_installer.h"
#include "economy/donations_installer.h"
#include "economy/economy_installer.h"
#include "economy/view/big_rewards/view_installer_reward_big_ui.h"
#include "engine/core/data/json.h"
#include "engine/core/data/text.h"
#include "engine/core/run/container.h"
#include "engine/motion/motion_components.h"
#include "engine/outside/phone/local/local_analytics_service.h"
#include "engine/scene/files/scene_components.h"
#include "engine/scene/files/theme.h"
#include "engine/scene/objects/sorting_layer.h"
#include "engine/sound/sound_emitter.h"
#include "engine/sound/sounds.h"
#include "events/lt_event_installer.h"
#include "livestream/live_stream_installer.h"
#include "livestream/view/live_stream_view_components.h"
#include "platform/accounts/cross_scene_login_data.h"
#include "platform/accounts/facebook_manager.h"
#include "platform/accounts/key_chain_manager.h"
#include "platform/accounts/login_manager.h"
#include "platform/accounts/player_account_manager.h"
#include "platform/offline/connectivity_checker.h"
#include "platform/platform_server.h"
#include "platform/platform_server_settings.h"
#include "platform/settings/platform_settings_manager.h"
#include "profile/profile_installer.h"
#include "quests/quest_windows_installer.h"
#include "quests/quests_installer.h"
#include "services/model/support/helpshift_manager.h"
#include "services/phone_installer.h"
#include "services/services_installer.h"
#include "shop/shop_installer.h"
#include "stories/stage/stage_installer.h"
#include "stories/stories_installer.h"
#include "tutorial/tutorial_installer.h"
#include "ui/theme/color_palette.h"
#include "ui/theme/icon_locator.h"
#include "ui/theme/ui_configuration_data.h"
#include "ui/ui_components.h"
#include "utility/scene/utility_components.h"
#include "world/world_installer.h"

namespace {

// Each area of the program adds its own components. InstallApp calls this before it binds
// anything, so the types are known by the time a service is made.
void AddComponents() {
  SortingLayer::SetNames(
      {"ParallaxBackground", "Background", "Rugs", "Default", "Foreground", "UIOverlay", "PhotoLogo", "HUD"});
  AddSceneComponents();
  AddMotionComponents();
  AddSoundComponents();
  AddUtilityComponents();
  AddUiComponents();
  AddTutorialComponents();
  AddCraftingComponents();
  AddKitchenComponents();
  AddBigRewardComponents();
  AddShopComponents();
  LTEventInstaller::AddComponents();
  AddCounterComponents();
  AddDonationComponents();
  AddVideoCatComponents();
  AddQuestComponents();
  AddQuestWindowComponents();
  AddProfileComponents();
  AddStoryComponents();
  AddStageComponents();
  AddPhoneComponents();
  AddStartupComponents();
  AddWorldComponents();
  AddDogViewComponents();
  AddLiveStreamViewComponents();
  AddSampleComponents();
  AddDebugComponents();
}

std::string SiteOf(std::string_view typed) {
  typed = Trim(typed);
  while (typed.ends_with('/')) typed.remove_suffix(1);
  // An empty text stays empty, so that LoadSettings can still tell that no server was given.
  const bool isWhole = typed.empty() || typed.find("://") != std::string::npos;
  return (isWhole ? "" : "http://") + std::string(typed);
}

// A page's address in the settings may leave out the server, which is the game's own then.
std::shared_ptr<ApplicationSettings> LoadSettings(const AppOptions& options) {
  // Later sources win: first the stored settings, then the JSON from the options, then the server
  // from the options.
  const auto settings = std::make_shared<ApplicationSettings>(ApplicationSettings::Load());
  // Has to come before the server is chosen, because these settings may change the answer of
  // UseStagingServer.
  if (!options.Settings.empty()) ReadJson(options.Settings, *settings);
  // A reference, so the address ends up in the field that is in use; the other one stays as it was
  // loaded.
  std::string& server = settings->UseStagingServer() ? settings->StagingServerURL : settings->ServerURL;
  if (!options.Server.empty()) server = options.Server;
  server = SiteOf(server);
  // Asked only after SiteOf, so a server of nothing but spaces counts as none too. The address of
  // the program's own server is used just as it is returned, and its key replaces the one from the
  // settings, since the two belong together.
  if (server.empty()) {
    server = options.StartOwnServer();
    settings->ServerKey = options.OwnServerKey;
  }
  // Done last, when the server is settled. "/terms" gets the server in front, and as SiteOf has
  // removed the slash at the end, there is just one between them; a page that doesn't start with a
  // slash is left alone.
  for (std::string* page :
       {&settings->PrivacyPolicyURL, &settings->TermsOfService, &settings->DoNotSellURL, &settings->LootboxInfoURL})
    if (page->starts_with('/')) *page = server + *page;
  return settings;
}

// Chooses between the two addresses by the same test as LoadSettings and must stay in step with
// it, or it would read the field that was not filled in there.
std::shared_ptr<PlatformServer> MakePlatformServer(Container& app) {
  const auto& settings = app.Get<ApplicationSettings>();
  auto server =
      std::make_shared<PlatformServer>(settings.UseStagingServer() ? settings.StagingServerURL : settings.ServerURL,
                                       *ReadSettings<PlatformServerSettings>(app, "platform_server"));
  // Set before the server is handed out, so that nobody gets it without its key.
  server->ServerKey = settings.ServerKey;
  return server;
}

}  // namespace

void InstallApp(Container& app, const AppOptions& options) {
  AddComponents();
  // The options are copied into the function, which may run when the caller's own are gone.
  app.BindMade<ApplicationSettings>([options] { return LoadSettings(options); });
  app.Bind<AssetBundleManager, AssetSource>();
  app.Bind<Theme>();
  app.Bind<UIConfigurationData>();
  app.Bind<ColorPalettes>();
  app.Bind<IconLocator>();
  app.Bind<DatabaseManager>();
  app.Bind<LocalisationManager, ILocalisationManager>();
  app.Bind<TimeManager>();
  BindSettings<DogFavoritesManager>(app, "dog_favorites");
  InstallLiveStreamData(app);
  app.Bind<CommandManager>(Container::When::Start);
  app.Bind<GameRuntimeManager>();
  app.Bind<PlatformSettingsManager>();
  app.Bind<DeviceManager>();
  // It hears of log lines only once it has been made; earlier ones aren't in its reports.
  app.Bind<LogHandlerManager>();
  app.Bind<DLCManager>();
  app.Bind<ServerErrorLogger>();
  // The settings are needed at once here, so LoadSettings runs no later than this, and with it the
  // start of the program's own server if there is no address. The connection is asked for through
  // a function because ConnectivityChecker is only bound further down.
  UDLCInstaller::InstallBindings(app, app.Get<ApplicationSettings>().GetDLCSettings(),
                                 [&app] { return app.Get<ConnectivityChecker>().IsOnline(); });
  app.Bind<GameLoadManager>();
  app.Bind<PlayerAccountManager>();
  InstallPhone(app);
  app.Bind<FacebookManager>();
  app.Bind<PersistenceManager>();
  app.Bind<LoginManager>();
  app.Bind<CrossSceneLoginData>();
  app.Bind<LocalAnalyticsService, IAnalyticsService>();
  app.Bind<AnalyticsManager, IAnalytics>();
  InstallTutorialServices(app);
  // Bound under its interface too, so that code which may only reset or load the game needn't know
  // the class.
  app.Bind<GameServerData, IGameState>();
  InstallEconomyServices(app);
  InstallVideoServices(app);
  InstallWorldServices(app);
  InstallAchievements(app);
  InstallStoryServices(app);
  InstallDebugServices(app);
  app.Bind<GameLocalData, ILanguageChoice>();
  app.Bind<DataUpgradeManager>();
  BindSettings<KeyChainAccessGroupData>(app, "key_chain");
  app.Bind<KeyChainManager>();
  app.Bind<PersistenceLooper>(Container::When::Start);
  app.Bind<ConnectivityChecker>(Container::When::Start);
  // Both names are in use: ServerErrorLogger asks for the interface, ServerMailController for the
  // class.
  app.BindMade<PlatformServer, IPlatformServer>([&app] { return MakePlatformServer(app); });
  // This limit is kept outside the container and set once, so the settings have to be complete by
  // now.
  GameConstants::MaxButtonSpamLimit = app.Get<ApplicationSettings>().MaxButtonSpamLimit;
  app.Bind<HelpshiftManager>(Container::When::Start);
  app.Bind<Sounds>();
  BindSettings<DogSounds>(app, "dog_barks");
  app.Bind<AudioInterface, IAudioInterface>();
}
