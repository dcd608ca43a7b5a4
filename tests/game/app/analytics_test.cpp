/*
 * Checks when analytics events are held, sent or dropped, and what an error report contains. The
 * fixture itself stands in for the analytics service and the platform server: it is bound into the
 * container under both interfaces and writes down what the managers under test send. A test plays
 * the service's start by calling answer with a status. Whether an event then goes out also depends
 * on the account, the game data and the remote settings, which the tests change directly.
 */
#include <gmock/gmock.h>

#include "app/analytics/analytics_manager.h"
#include "app/errors/log_handler_manager.h"
#include "app/errors/server_error_logger.h"
#include "app/settings/application_settings.h"
#include "app/settings/device_manager.h"
#include "app/state/game_server_data.h"
#include "app/time/game_runtime_manager.h"
#include "engine/core/log/errors.h"
#include "engine/core/run/frame.h"
#include "engine/outside/phone/local/local_apple_sign_in_service.h"
#include "engine/outside/phone/local/local_facebook_service.h"
#include "platform/accounts/facebook_manager.h"
#include "platform/accounts/player_account_manager.h"
#include "platform/platform_server.h"
#include "platform/settings/platform_settings_manager.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class AnalyticsTest : public testing::Test, protected IAnalyticsService, protected IPlatformServer {
 protected:
  AnalyticsTest() {
    services.BindInstance<IAnalyticsService>(*this);
    services.BindInstance<IPlatformServer>(*this);
    services.BindInstance<PlatformServer>(server);
    services.BindInstance<ApplicationSettings>(settings);
    services.BindInstance<PlatformSettingsManager>(remoteSettings);
    services.BindInstance<GameServerData>(game);
    services.Bind<LocalFacebookService, IFacebookService>();
    services.Bind<LocalAppleSignInService, IAppleSignInService>();
    services.Bind<FacebookManager>();
    services.Bind<PlayerAccountManager>();
    services.Bind<GameRuntimeManager>();
    services.Bind<DeviceManager>();
    services.Bind<AnalyticsManager>();
    services.Bind<LogHandlerManager>();
    services.Bind<ServerErrorLogger>();
    // The default player is logged in and shares data, so a test that isn't about consent need not
    // set it up.
    Accounts().AccountInformation.emplace().GameUserData = UserGame{.id = 7, .allow_data_sharing = true};
  }

  AnalyticsManager& Analytics() { return services.Get<AnalyticsManager>(); }
  PlayerAccountManager& Accounts() { return services.Get<PlayerAccountManager>(); }
  // Empties the record as it reads it, so each check sees what came since the one before.
  std::vector<std::string> Sent() { return std::exchange(sent, {}); }

  // Keeps the callback instead of calling it, which lets a test log events while the service is
  // still starting. It is set once Analytics() has returned, so answer must not be called before
  // that.
  void Start(Callback<Status> done) override { answer = done; }
  void LogEvent(const std::string& name, const Parameters& parameters) override {
    std::string line = name;
    for (const auto& [parameter, value] : parameters) line += " " + parameter + "=" + value;
    sent.push_back(line);
  }
  void SetUserId(const std::string& id) override { user = id; }
  void SetUserProperty(const std::string& name, const std::string& value) override {
    sent.push_back(name + ": " + value);
  }

  bool IsAndroid() const override { return true; }
  bool IsAmazon() const override { return false; }
  void LogError(const ErrorLog& log) override { reports.push_back(log); }

  std::vector<std::string> sent;
  std::string user;
  std::vector<ErrorLog> reports;
  Callback<Status> answer;
  PlatformServer server{"http://127.0.0.1:1", {}};
  ApplicationSettings settings;
  PlatformSettingsManager remoteSettings;
  GameServerData game;
  // Declared after the objects bound into it as instances, so it is destroyed before them and its
  // services don't outlive what they refer to.
  Container services;
  const LogRecorder log;
};

TEST_F(AnalyticsTest, EventsWaitUntilTheServiceIsReady) {
  Analytics().LogAnalytic("first");
  // Losing the focus makes the runtime manager log GamePaused by itself; getting it back adds no
  // event.
  services.Get<GameRuntimeManager>().OnAppFocusChange(false);
  services.Get<GameRuntimeManager>().OnAppFocusChange(true);
  EXPECT_FALSE(Analytics().IsSdkInitNoLongerBusy());
  answer(Status::Available);
  EXPECT_TRUE(Analytics().IsSdkInitNoLongerBusy());
  // Readiness alone sends nothing. The waiting events go out with the next one logged, ahead of it
  // and in their order.
  EXPECT_THAT(Sent(), IsEmpty());
  // SpecialEventName replaces the event's name and is left out of the parameters, so "third" goes
  // out as "X a=1".
  Analytics().LogAnalytic("third", {{"SpecialEventName", "X"}, {"a", "1"}});
  EXPECT_THAT(Sent(), ElementsAre("first", "GamePaused", "X a=1"));
  EXPECT_TRUE(log.Contains(LogLevel::Plain, "Logging analytic event: X (X,a=1)"));
}

TEST_F(AnalyticsTest, WithoutTheServiceEventsAreDropped) {
  Analytics().LogAnalytic("first");
  answer(Status::Unavailable);
  EXPECT_TRUE(Analytics().IsSdkInitNoLongerBusy());
  EXPECT_TRUE(log.Contains(LogLevel::Error, "Unavailable"));
  Analytics().LogAnalytic("second");
  // A later good answer revives the service, but "first" and "second" are gone and not sent after
  // all.
  answer(Status::Available);
  Analytics().LogAnalytic("third");
  EXPECT_THAT(Sent(), ElementsAre("third"));
}

TEST_F(AnalyticsTest, ANewPlayersWayInIsCountedTwice) {
  Analytics();
  answer(Status::Available);
  Analytics().LogAnalytic("StartupComplete");
  // From here on StartupComplete is followed by a twin with the prefix "fl_" and the same
  // parameters. GamePaused shows that not every event gets one.
  Analytics().SetItsTheFirstLoad();
  Analytics().LogAnalytic("StartupComplete", {{"SceneID", "GameScene"}});
  Analytics().LogAnalytic("GamePaused");
  EXPECT_THAT(Sent(), ElementsAre("StartupComplete", "StartupComplete SceneID=GameScene",
                                  "fl_StartupComplete SceneID=GameScene", "GamePaused"));
}

TEST_F(AnalyticsTest, TheServiceKnowsThePlayerAndTheCurrencies) {
  Analytics().ApplyAllowAdPersonalizationSignals(true);
  answer(Status::Available);
  game.Currencies.SetHardCurrency(5);
  game.Currencies.SetSoftCurrency(2'000'000'000);
  Analytics().LogAnalytic("a");
  Analytics().LogAnalytic("b");
  // Setting the currencies sent nothing; it takes this call. Two billion is close to the limit of
  // a signed 32-bit number and has to arrive with its digits written out.
  Analytics().UpdateAllCurrencies();
  Analytics().ApplyAllowAdPersonalizationSignals(false);
  EXPECT_THAT(Sent(), ElementsAre("a", "b", "HC: 5", "SC: 2000000000", "ad_personalisation: false"));
  EXPECT_EQ(user, "7");
}

TEST_F(AnalyticsTest, NothingIsSharedAgainstThePlayersWill) {
  // The same manager goes through all three rounds, so the refusal is tested both before and after
  // a consent. The middle round also shows that events held in a refused round are thrown away: it
  // sends its own three and none from the first.
  for (const bool allows : {false, true, false}) {
    SCOPED_TRACE(allows);
    Accounts().AccountInformation.reset();  // as at a start, before the login
    Analytics().LogAnalytic("title");
    answer(Status::Available);
    Accounts().AccountInformation.emplace().GameUserData = UserGame{.id = 7, .allow_data_sharing = true};
    // The account already says true, but until the game data is valid that isn't taken as the
    // player's answer, so "title" and "login" keep waiting.
    game.ExpectLoad();
    Analytics().LogAnalytic("login");  // the account may tell of what the player chose before
    EXPECT_THAT(Sent(), IsEmpty());

    game.DataValid = true;
    Accounts().SetAllowDataSharing(allows);
    Analytics().LogAnalytic("play");
    Analytics().UpdateAllCurrencies();
    if (allows)
      EXPECT_THAT(Sent(), ElementsAre("title", "login", "play", "HC: 0", "SC: 0"));
    else
      EXPECT_THAT(Sent(), IsEmpty());
  }
}

TEST_F(AnalyticsTest, NewerBuildsThanTheRemoteSettingsWantSendNothing) {
  Analytics();
  answer(Status::Available);
  // The limit is inclusive: 21 blocks this build and 22 lets it send. "a" was logged while blocked
  // and is dropped, not held back for later.
  remoteSettings.Data.emplace().max_analytics_version_android = 21;
  Analytics().LogAnalytic("a");
  Analytics().UpdateAllCurrencies();
  EXPECT_FALSE(Analytics().ShouldSendAnalytics());
  remoteSettings.Data->max_analytics_version_android = 22;
  Analytics().LogAnalytic("b");
  EXPECT_THAT(Sent(), ElementsAre("b"));
}

TEST_F(AnalyticsTest, AnErrorReportTellsTheWholeStory) {
  settings.Version = "1.4";
  auto& errors = services.Get<ServerErrorLogger>();
  errors.LogError("first", "where");
  for (int i = 1; i <= 150; ++i) Log::Plain("line " + std::to_string(i));
  // Changed after the first report, so the second one matches only if it reads the game data at
  // the time of the error.
  game.SanctuaryData.Level = 7;
  errors.LogError("second");
  try {
    throw InvalidOperationError("third");
  } catch (const std::exception& error) {
    errors.LogError(error);
  }
  ASSERT_EQ(reports.size(), 3u);
  EXPECT_EQ(reports[0].console, "");
  EXPECT_EQ(reports[0].trace, "where");
  // A report carries the last 100 console lines: of 150, those from 51 to 150.
  EXPECT_TRUE(reports[1].console.starts_with("line 51\n") && reports[1].console.ends_with("line 150\n"));
  EXPECT_EQ(reports[1].userdata, game.ToJson());
  EXPECT_EQ(reports[1].build, "1.4");
  EXPECT_EQ(reports[1].version, settings.BuildNumber());
  EXPECT_TRUE(reports[1].android);
  // No trace was passed for this report or the next, so the logger has to supply one.
  EXPECT_NE(reports[1].trace.value_or(""), "");
  EXPECT_EQ(reports[2].msg, "third");
  EXPECT_NE(reports[2].trace.value_or(""), "");
}

}  // namespace
