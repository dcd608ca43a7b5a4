/*
 * Wires the account and login managers to a given PlatformServer and to local sign-in services,
 * all in one container. The object itself is bound as game state and analytics, so what the
 * managers tell the game lands in one list of texts, in the order it happened, for a test to
 * compare.
 */
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "app/analytics/i_analytics.h"
#include "app/i_game_state.h"
#include "app/settings/application_settings.h"
#include "engine/core/run/container.h"
#include "engine/outside/phone/local/local_apple_sign_in_service.h"
#include "engine/outside/phone/local/local_facebook_service.h"
#include "platform/accounts/facebook_manager.h"
#include "platform/accounts/key_chain_manager.h"
#include "platform/accounts/login_manager.h"
#include "platform/accounts/player_account_manager.h"
#include "platform/platform_server.h"

// The game as far as a login needs it.
struct TestGame : IGameState, IAnalytics {
  explicit TestGame(PlatformServer& server) {
    // Each new TestGame starts with this off, so a test that wants it on has to set it again after
    // a restart.
    Settings.SaveLocally = false;
    Services.BindInstance<PlatformServer>(server);
    Services.BindInstance<ApplicationSettings>(Settings);
    Services.BindInstance<TestGame, IGameState, IAnalytics>(*this);
    Services.Bind<LocalFacebookService, IFacebookService>();
    Services.Bind<LocalAppleSignInService, IAppleSignInService>();
    Services.Bind<FacebookManager>();
    Services.Bind<KeyChainManager>();
    Services.Bind<PlayerAccountManager>();
    Services.Bind<LoginManager>();
  }
  ~TestGame() {
    Services.Dispose();
    FreeEnded();  // which writes what they keep
  }

  LoginManager& Login() { return Services.Get<LoginManager>(); }
  PlayerAccountManager& Accounts() { return Services.Get<PlayerAccountManager>(); }

  void ResetState() override { Events.emplace_back("reset"); }
  void ExpectLoad() override { Events.emplace_back("expect load"); }
  void SetItsTheFirstLoad() override { Events.emplace_back("first load"); }
  // Only the name is kept; the parameters are dropped.
  void LogAnalytic(std::string_view eventName, const std::map<std::string, std::string>&) override {
    Events.emplace_back(eventName);
  }

  // Events and Settings stand before Services so that they are destroyed after it: services that
  // are ending may still report or read.
  std::vector<std::string> Events;
  ApplicationSettings Settings;
  Container Services;
};
