/*
 * Builds the part of the game that holds, loads, saves and upgrades its state, on top of the
 * simulated server and device of PlatformTest, and gives tests short ways to use it. Begin() fills
 * a container and starts it, End() takes it down, and Restart() does both to stand for a second
 * run of the program. The clock moves only when a test plays frames or steps it, so waiting times
 * can be checked closely.
 */
#pragma once
#include <filesystem>
#include <fstream>
#include <iterator>

#include "app/analytics/i_analytics.h"
#include "app/settings/application_settings.h"
#include "app/state/data_upgrade_manager.h"
#include "app/state/game_server_data.h"
#include "app/state/persistence_looper.h"
#include "app/state/persistence_manager.h"
#include "app/time/time_manager.h"
#include "content/tables/database_manager.h"
#include "engine/core/run/clock.h"
#include "engine/core/run/frame.h"
#include "engine/outside/phone/local/local_apple_sign_in_service.h"
#include "engine/outside/phone/local/local_facebook_service.h"
#include "platform/accounts/facebook_manager.h"
#include "platform/accounts/key_chain_manager.h"
#include "platform/accounts/login_manager.h"
#include "platform/accounts/player_account_manager.h"
#include "platform/settings/platform_settings_manager.h"
#include "tests/platform/platform_fixture.h"

// A game that was stored with this version, from tests/data/saves.
inline std::string StoredGame(int version) {
  std::ifstream file("tests/data/saves/version_" + std::to_string(version) + ".json");
  // EXPECT, as ASSERT can't be used in a function that returns a value; a missing file gives an
  // empty text.
  EXPECT_TRUE(file.is_open());
  return {std::istreambuf_iterator<char>(file), {}};
}

// The saved game and those who load, save and upgrade it, as the start of the game puts them together.
class StateTest : public PlatformTest {
 protected:
  struct Silence : IAnalytics {
    void SetItsTheFirstLoad() override {}
    void LogAnalytic(std::string_view, const std::map<std::string, std::string>&) override {}
  };

  StateTest() {
    Clock::Reset();
    Clock::SetStepped(true);
    Build.SaveLocally = false;
    Begin();
  }
  ~StateTest() override {
    // The container refers to Client and Build, so it has to go before they do.
    End();
    Clock::SetStepped(false);
  }

  // Another run of the program on the same device.
  void Restart() {
    // Build isn't touched, so SaveLocally stays as the test has set it.
    End();
    StartGame();
    Begin();
  }

  void Begin() {
    Game.emplace();
    Game->BindInstance<PlatformServer>(*Client);
    Game->BindInstance<ApplicationSettings>(Build);
    Game->Bind<Silence, IAnalytics>();
    Game->Bind<GameServerData, IGameState>();
    Game->BindMade<DatabaseManager>([] { return std::make_shared<DatabaseManager>(); });
    Game->Bind<TimeManager>();
    Game->Bind<PlatformSettingsManager>();
    Game->Bind<LocalFacebookService, IFacebookService>();
    Game->Bind<LocalAppleSignInService, IAppleSignInService>();
    Game->Bind<FacebookManager>();
    Game->Bind<KeyChainManager>();
    Game->Bind<PlayerAccountManager>();
    Game->Bind<LoginManager>();
    Game->Bind<PersistenceManager>();
    // No test asks for the looper, so Start() has to make it.
    Game->Bind<PersistenceLooper>(Container::When::Start);
    Game->Bind<DataUpgradeManager>();
    Game->Start();
  }
  void End() {
    Game->Dispose();
    Game.reset();
    FreeEnded();
  }

  // The reference belongs to the present container and must not be held over a Restart().
  GameServerData& State() { return Game->Get<GameServerData>(); }
  PersistenceManager& Persistence() { return Game->Get<PersistenceManager>(); }
  LoginManager& Login() { return Game->Get<LoginManager>(); }
  PlayerAccountManager& Accounts() { return Game->Get<PlayerAccountManager>(); }

  // Frames of a tenth of a second, with all answers there before each.
  void Play(double seconds) {
    // Half is added so that the cast rounds: 3.8 seconds give 38.5 and so 38 frames, and a product
    // just under a whole number loses no frame.
    for (int frames = static_cast<int>(seconds * 10 + 0.5); frames > 0; --frames) {
      Settle();
      Frame::Run(0.1);
    }
    Settle();
  }

  void LogInAndLoad(const std::string& account = "guest") {
    bool isLoaded = false;
    Login().Login({.AccountID = account}, [&] { Persistence().LoadGame([&] { isLoaded = true; }); });
    Settle();
    ASSERT_TRUE(isLoaded);
  }

  int Saves() const { return static_cast<int>(std::ranges::count(Arrived(), "POST /hollowmere/api/user")); }

  ApplicationSettings Build;
  std::optional<Container> Game;
};
