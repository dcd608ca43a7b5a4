/*
 * Drives the game's start through its load manager and checks which events it raises and in which
 * order. The fixture turns nearly every event into a short word in one list; a test begins a
 * start, lets time pass, takes the list and compares it. The listeners hang on the load manager of
 * the running program, so a restarted program has to be listened to afresh. Further tests refuse,
 * break or interrupt the start, or let a player log out and come back.
 */
#include "app/startup/game_load_manager.h"
#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "engine/outside/files.h"
#include "engine/outside/phone/local/local_analytics_service.h"
#include "platform/accounts/login_manager.h"
#include "platform/accounts/player_account_manager.h"
#include "tests/game/app_fixture.h"

namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::Not;

// The way into the game, heard as the screens hear it.
class GameLoadTest : public AppTest {
 protected:
  GameLoadTest() { Listen(); }

  // Events without data of interest share the loop, the others have handlers of their own. Each
  // handler holds its own copy of the word, since it runs long after the loop's pair is gone.
  void Listen() {
    GameLoadManager& load = Load();
    for (const auto& [event, name] : {std::pair{&load.OnGameLoadStarted, "started"},
                                      {&load.OnDownloadingPlatformSettings, "settings?"},
                                      {&load.OnDownloadedPlatformSettings, "settings"},
                                      {&load.OnGameVersionInvalid, "too old"},
                                      {&load.OnGameVersionBehind, "old"},
                                      {&load.OnDownloadingDLC, "content?"},
                                      {&load.OnLoggingIn, "login"},
                                      {&load.OnNotAutoLoggedIn, "who?"},
                                      {&load.OnRetrievingAccountsForDevice, "accounts?"},
                                      {&load.OnNoLoginInformationAvailable, "nobody"},
                                      {&load.OnGameDataDownloading, "game?"},
                                      {&load.OnValidatingGameData, "game"},
                                      {&load.OnGameSceneLoading, "scene"},
                                      {&load.OnGameLoadCompleted, "complete"},
                                      {&load.OnResetRequested, "reset"}})
      event->Add(*this, [this, name = name] { Heard.emplace_back(name); });
    load.OnDownloadingDLCComplete.Add(
        *this, [this](bool isSuccess) { Heard.emplace_back(isSuccess ? "content" : "no content"); });
    // Each error event replaces the codes of the one before, while an event-free start leaves them
    // as they were.
    load.OnGetPlatformSettingsError.Add(*this, [this](const PlatformSettingsErrorEventArgs& error) {
      Heard.emplace_back("settings error");
      SettingsErrors = error.Errors;
    });
    load.OnGameDataError.Add(*this, [this](const PersistenceErrorEventArgs&) { Heard.emplace_back("game error"); });
    // This one adds no word to the list, so the expected orders in the tests don't mention it.
    load.OnAccountsFoundForDevice.Add(
        *this, [this](const std::vector<RecoveredUserData::Entry>& accounts) { Accounts = accounts; });
    // The answer is kept and not given, so a new player's start stands still here until a test
    // calls Accept.
    load.OnGDPRAcceptanceRequired.Add(*this, [this](const Callback<>& accept) {
      Heard.emplace_back("terms?");
      Accept = accept;
    });
  }

  GameLoadManager& Load() { return Get<GameLoadManager>(); }
  // Leaves an empty list behind, so the next check sees only what came after this one.
  std::vector<std::string> TakeHeard() { return std::exchange(Heard, {}); }

  // The word "ready" comes from the callback and not from an event, so it is heard even when the
  // game is already loaded and no step runs.
  void Begin() {
    Load().StartGameLoadSequence([this] { Heard.emplace_back("ready"); });
    Play(1);
  }
  // Works only where the start stops at the terms, because Accept is empty until that event has
  // come.
  void BeginAsNewPlayer() {
    Begin();
    Accept();
    Play(0.5);
    TakeHeard();
  }
  void RestartProgram() {
    Restart();
    Listen();
  }

  // As far as they have come by now; what they start goes on later.
  static void TakeAnswers() {
    while (PendingWork::Count() > 0) std::this_thread::sleep_for(std::chrono::microseconds(50));
    // One call is one round of answers, which lets a test stop a start after 0, 1, 2 or more
    // rounds.
    MainThread::RunPosted();
  }

  std::vector<std::string> Heard;
  std::vector<int32_t> SettingsErrors;
  std::vector<RecoveredUserData::Entry> Accounts;
  Callback<> Accept;
};

// Three starts are compared: the first stops at the terms, the second finds the game loaded and
// only calls back, and the third, in a new program, has "login" in place of the question and keeps
// the account.
TEST_F(GameLoadTest, ANewPlayerAcceptsTheTermsOnceAndComesBackAtOnce) {
  Begin();
  EXPECT_THAT(TakeHeard(),
              ElementsAre("started", "settings?", "settings", "content?", "content", "game?", "game", "terms?"));
  Accept();
  EXPECT_THAT(TakeHeard(), ElementsAre("scene", "complete", "ready"));
  Play(0.5);
  const std::string account = Get<PlayerAccountManager>().AccountID();

  Begin();
  EXPECT_THAT(TakeHeard(), ElementsAre("ready")) << "it is loaded";

  RestartProgram();
  Begin();
  EXPECT_THAT(TakeHeard(), ElementsAre("started", "settings?", "settings", "content?", "content", "login", "game?",
                                       "game", "scene", "complete", "ready"));
  EXPECT_EQ(Get<PlayerAccountManager>().AccountID(), account);
}

// Half a second has passed since the terms were accepted, so the looks at the file come after
// about 9.5 and 10.5 seconds. A file that isn't there yet counts as empty.
TEST_F(GameLoadTest, AdvertisingStartsWhenThePlayerHasBeenInForAWhile) {
  const auto isPersonal = [] {
    return Files::Read(LocalAnalyticsService::Path()).value_or("").find("ad_personalisation") != std::string::npos;
  };
  BeginAsNewPlayer();
  Play(9);
  EXPECT_FALSE(isPersonal());
  Play(1);
  EXPECT_TRUE(isPersonal());
}

TEST_F(GameLoadTest, LocalSavesAskForTheTermsOnceToo) {
  Get<ApplicationSettings>().SaveLocally = true;
  BeginAsNewPlayer();
  RestartProgram();
  // Set again before the restarted program begins, so that both starts run with local saves.
  Get<ApplicationSettings>().SaveLocally = true;
  Begin();
  EXPECT_THAT(TakeHeard(), testing::AllOf(Contains("ready"), Not(Contains("terms?"))));
}

// Each case gives the words that must follow "started" and "settings?". Of the codes 41 and 23
// only 23 is passed on and stops the start. With build 7, a recommended 8 gives "old", while a
// minimum of 8 gives "too old" although 8 is recommended too.
TEST_F(GameLoadTest, TheRemoteSettingsDecideWhetherThisBuildMayPlay) {
  const int32_t build = Get<ApplicationSettings>().BuildNumber();
  const struct {
    std::string body;
    std::vector<std::string> heard;
    std::vector<int32_t> errors = {};
  } cases[] = {
      {R"({"errors":[41,43]})", {"settings", "content?"}},
      {R"({"errors":[41,23]})", {"settings error"}, {23}},
      {R"({"errors":[],"maintenance":true})", {"settings error"}},
      {"<html>Log in to the station's network</html>", {"settings error"}},
      {" ", {"settings error"}},
      {Format(R"({{"min_version_android":{0},"recommended_version_android":{0}}})", {build}), {"settings", "content?"}},
      {Format(R"({{"recommended_version_android":{0}}})", {build + 1}), {"settings", "old"}},
      {Format(R"({{"min_version_android":{0},"recommended_version_android":{0}}})", {build + 1}),
       {"settings", "too old"}},
  };
  for (const auto& [body, heard, errors] : cases) {
    SCOPED_TRACE(body);
    // The answer of the case before has no limit on its uses and would otherwise still be there.
    Server->ClearFaults();
    Server->Add({.Requests = "GET */settings", .Body = body});
    Begin();
    const std::vector<std::string> all = TakeHeard();
    // Guards the range below: with two expected words at least four must have been heard.
    ASSERT_GE(all.size(), 2 + heard.size());
    EXPECT_EQ(std::vector(all.begin() + 2, all.begin() + 2 + static_cast<std::ptrdiff_t>(heard.size())), heard);
    EXPECT_EQ(SettingsErrors, errors);
    SettingsErrors.clear();
  }
}

TEST_F(GameLoadTest, AFailedManifestStopsTheStart) {
  // Only the resources are linked into this folder; whatever else the packed folder holds is
  // missing when the content step looks for it.
  const std::string folder = Folder + "/damaged";
  std::filesystem::create_directory(folder);
  std::filesystem::create_symlink(PackedFiles::Folder() + "/resources", folder + "/resources");
  PackedFiles::SetFolder(folder);
  Begin();
  EXPECT_EQ(TakeHeard().back(), "no content");
}

// At whatever step it was: the older run's answers still come, and only the newer one may act on its own.
TEST_F(GameLoadTest, ARestartInTheMiddleLeavesOneRun) {
  BeginAsNewPlayer();
  // Each pass lets the older run come one round further before the newer one cuts in. The test
  // ends with the first pass in which the older run reaches its own callback.
  for (int answers = 0; answers < 20; ++answers) {
    SCOPED_TRACE(answers);
    // The pass before ended loaded and logged in. Without these two lines the next run would call
    // back at once and there would be no step to interrupt.
    Load().MarkGameNotLoaded();
    Get<LoginManager>().LoggedIn = false;
    Load().StartGameLoadSequence([this] { Heard.emplace_back("old"); });
    for (int i = 0; i < answers; ++i) TakeAnswers();
    // Taking the list here also drops the older run's words from before the cut, so the counts of
    // exactly one below speak of the time after it.
    if (std::ranges::count(TakeHeard(), "old")) {
      EXPECT_GT(answers, 3) << "nothing was interrupted";
      return;
    }
    Begin();
    EXPECT_THAT(Heard, Not(Contains("old")));
    for (const char* step : {"game?", "game", "scene", "complete", "ready"})
      EXPECT_EQ(std::ranges::count(Heard, step), 1) << step;
    TakeHeard();
  }
  FAIL() << "the start never came to its end";
}

// The fault serves one request, so each pass needs its own. The second pass shows that a failed
// try leaves nothing behind that would report the next failure twice.
TEST_F(GameLoadTest, AnUnreadableGameIsReportedOnceForEachTry) {
  BeginAsNewPlayer();
  for (int i = 0; i < 2; ++i) {
    Server->Add({.Requests = "GET */api/user", .Times = 1, .Errors = {23}});
    Load().MarkGameNotLoaded();
    Begin();
    const auto heard = TakeHeard();
    EXPECT_EQ(std::ranges::count(heard, "game error"), 1);
    EXPECT_EQ(heard.back(), "game error");
  }
}

TEST_F(GameLoadTest, WhoLogsOutIsAskedWhoTheyAreAndFindsTheirGame) {
  BeginAsNewPlayer();
  const std::string account = Get<PlayerAccountManager>().AccountID();
  // The test asks for no save, so the name is in the account list later only if the logout takes
  // care of it.
  Get<GameServerData>().ProfileData.PlayerName = "Mrs Tuppence";
  Load().Logout();
  Play(0.5);
  EXPECT_THAT(TakeHeard(), ElementsAre("reset"));
  EXPECT_FALSE(Get<LoginManager>().LoggedIn);

  Begin();
  EXPECT_EQ(TakeHeard().back(), "who?");
  Load().RetrieveAccountsForDevice();
  Play(0.3);
  ASSERT_EQ(Accounts.size(), 1u);
  EXPECT_EQ(Accounts[0].userGame.Public.PlayerName, "Mrs Tuppence");

  Load().StartNewGame();
  Play(0.5);
  EXPECT_EQ(TakeHeard().back(), "terms?");
  EXPECT_NE(Get<PlayerAccountManager>().AccountID(), account);
  EXPECT_EQ(Get<GameServerData>().ProfileData.PlayerName, "");

  // The entry from the list brings both the account and its game, and the start runs through to
  // "ready" without stopping at the terms.
  Load().RecoverAccount({.AccountID = Accounts[0].userAccount.account_id, .GameUserData = Accounts[0].userGame});
  Play(0.5);
  EXPECT_EQ(TakeHeard().back(), "ready");
  EXPECT_EQ(Get<PlayerAccountManager>().AccountID(), account);
  EXPECT_EQ(Get<GameServerData>().ProfileData.PlayerName, "Mrs Tuppence");
}

// The title has fetched the settings by then, and doesn't do so again.
TEST_F(GameLoadTest, WhoBeganAnewAfterACancelledLoginAlsoStartsWithoutANetwork) {
  BeginAsNewPlayer();
  Load().Logout();
  Play(0.5);
  Begin();
  Get<LoginManager>().Logout();  // as a cancelled login does
  Load().StartNewGame();
  Play(0.5);
  Accept();
  Play(0.5);

  SetConnected(false);
  RestartProgram();
  // The list outlives the restart and may end with the "ready" of the earlier start, which would
  // let the check below pass although nothing had happened.
  TakeHeard();
  Begin();
  EXPECT_EQ(TakeHeard().back(), "ready");
}

}  // namespace
