#pragma once
#include <optional>
#include <string>

#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"
#include "engine/core/run/event.h"
#include "platform/accounts/account_information_instance.h"
#include "platform/constants.h"

class IAnalytics;
class IGameState;
class KeyChainManager;
class PlatformServer;
class PlayerAccountManager;
struct ApplicationSettings;
struct LoginErrorEventArgs;

// The ways into the game: with the account that this device remembers, as a new guest, or through
// Facebook or Apple. The account is remembered in a file; its token lies in the credential store.
class LoginManager : public Tracked {
 public:
  explicit LoginManager(Container& container);

  bool LoggedIn = false;        // in this run
  bool LoginCancelled = false;  // the last time, by the player

  void Login(AccountInformationInstance record, Callback<> loginSuccessful);
  void LoginNewUser(Callback<> loginSuccessful);
  void LoginExternalAccount(Constants::AccountTypes type, Callback<> loginSuccessful);
  void LoginGuestWithFacebook(Callback<> loginSuccessful, Callback<> loginCancelled, Callback<> loginFailed);
  void LoginGuestWithApple(Callback<> loginSuccessful, Callback<> loginCancelled, Callback<> alreadyRegistered);
  void Logout();

  static std::string SavePath();
  bool LocalAccountInformationExists() const { return LoadLocalAccountInformation().has_value(); }
  std::optional<AccountInformationInstance> LoadLocalAccountInformation() const;
  void SaveLocalAccountInformation(const AccountInformationInstance& record);
  void DiscardLocalAccountInformation();

  Event<Constants::AccountTypes> OnExternalAccountLoginCancelled;
  Event<const LoginErrorEventArgs&> OnLoginError;
  Event<> OnErrorDuringRecoverUser;

 private:
  AccountInformationInstance NewRecord();
  void HandleLoggedIn(const Callback<>& loginSuccessful);
  Callback<> Remembering(Callback<> loginSuccessful);

  IGameState& _gameState;
  IAnalytics& _analytics;
  PlatformServer& _platformServer;
  PlayerAccountManager& _playerAccountManager;
  KeyChainManager& _keyChainManager;
  const ApplicationSettings& _applicationSettings;
};
