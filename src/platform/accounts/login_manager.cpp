/*
 * Chooses the account record to log in with, hands it to PlayerAccountManager, and looks after the
 * account file and the token in the credential store. A successful login comes back through
 * HandleLoggedIn, which sets the flags before the caller's callback runs. Failures come back as
 * events that the constructor subscribes to and passes on. Saving is left to the caller, except
 * when a guest links an external account.
 */
#include "platform/accounts/login_manager.h"

#include "app/analytics/i_analytics.h"
#include "app/i_game_state.h"
#include "app/settings/application_settings.h"
#include "engine/core/data/json.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/core/values/date_time.h"
#include "engine/outside/credential_store.h"
#include "engine/outside/files.h"
#include "platform/accounts/key_chain_manager.h"
#include "platform/accounts/player_account_manager.h"
#include "platform/platform_server.h"

LoginManager::LoginManager(Container& container)
    : _gameState(container.Get<IGameState>()),
      _analytics(container.Get<IAnalytics>()),
      _platformServer(container.Get<PlatformServer>()),
      _playerAccountManager(container.Get<PlayerAccountManager>()),
      _keyChainManager(container.Get<KeyChainManager>()),
      _applicationSettings(container.Get<ApplicationSettings>()) {
  _playerAccountManager.OnExternalAccountLoginCancelled.Add(*this, [this](Constants::AccountTypes type) {
    // Comes first, so that listeners to the event find the account gone and LoginCancelled set.
    Logout();
    LoginCancelled = true;
    OnExternalAccountLoginCancelled(type);
  });
  _playerAccountManager.OnErrorDuringLogin.Add(*this, [this](const LoginErrorEventArgs& error) {
    // Only an error about the account itself costs the remembered one. If the server is merely
    // down, the file stays and can be tried again.
    if (error.IsAboutAccount) DiscardLocalAccountInformation();
    OnLoginError(error);
  });
  _playerAccountManager.OnErrorDuringRecoverUser.Add(*this,
                                                     [this](const RecoveredUserData&) { OnErrorDuringRecoverUser(); });
}

void LoginManager::Login(AccountInformationInstance record, Callback<> loginSuccessful) {
  _gameState.ExpectLoad();
  if (_applicationSettings.SaveLocally) {
    _platformServer.IsWithoutAccount = true;
    // No server supplies game data in local play, so a record without any gets a fresh set; data
    // already there is kept.
    if (!record.GameUserData) {
      const auto now = static_cast<uint32_t>(DateTime::UtcNow().ToUnixSeconds());
      record.GameUserData = UserGame{.created_on = now, .allow_data_sharing = true};
    }
    _playerAccountManager.AccountInformation = std::move(record);
    return HandleLoggedIn(loginSuccessful);
  }
  try {
    _playerAccountManager.Login(std::move(record), {*this, [=, this] { HandleLoggedIn(loginSuccessful); }});
  } catch (const std::exception& error) {
    Log::Error(std::string("LoginManager onLogin Exception with ") + (OnLoginError ? "Active" : "NULL") +
               " callback handler: " + error.what());
    // Raised directly, without passing the constructor's handler, so the account file stays as it
    // was.
    OnLoginError({.IsAboutAccount = false});
  }
}

void LoginManager::HandleLoggedIn(const Callback<>& loginSuccessful) {
  LoggedIn = true;
  LoginCancelled = false;
  loginSuccessful();
}

void LoginManager::LoginNewUser(Callback<> loginSuccessful) {
  // Has to come before Login: in local play the callback runs inside that call, and a later reset
  // would wipe what it had set up.
  _gameState.ResetState();
  Login(NewRecord(), std::move(loginSuccessful));
}

AccountInformationInstance LoginManager::NewRecord() {
  _analytics.SetItsTheFirstLoad();
  _analytics.LogAnalytic("StartupNewGameCreated");
  // The default record already has a new GUID as its UserID and is of type GUEST.
  return {};
}

void LoginManager::LoginExternalAccount(Constants::AccountTypes type, Callback<> loginSuccessful) {
  // A remembered record keeps its UserID and only changes type. Just a device that remembers
  // nothing is counted as a new game.
  std::optional<AccountInformationInstance> record = LoadLocalAccountInformation();
  if (!record) record = NewRecord();
  record->AccountType = type;
  Login(std::move(*record), std::move(loginSuccessful));
}

// Wraps a callback so that the account is saved before it runs. The dereference needs
// AccountInformation to be set, which HandleAddAccount checks before it reports success.
Callback<> LoginManager::Remembering(Callback<> loginSuccessful) {
  const auto remember = [=, this] {
    SaveLocalAccountInformation(*_playerAccountManager.AccountInformation);
    loginSuccessful();
  };
  return {*this, remember};
}

void LoginManager::LoginGuestWithFacebook(Callback<> loginSuccessful, Callback<> loginCancelled,
                                          Callback<> loginFailed) {
  // This call takes failed before cancelled, the reverse of the order above. Both have the same
  // type, so the compiler would not notice a swap.
  _playerAccountManager.LoginCurrentGuestWithFacebook(Remembering(loginSuccessful), loginFailed, loginCancelled);
}

void LoginManager::LoginGuestWithApple(Callback<> loginSuccessful, Callback<> loginCancelled,
                                       Callback<> alreadyRegistered) {
  _playerAccountManager.LoginCurrentGuestWithAppleID(Remembering(loginSuccessful), loginCancelled, alreadyRegistered);
}

void LoginManager::Logout() {
  LoggedIn = false;
  DiscardLocalAccountInformation();
  _playerAccountManager.LogOut();
  _keyChainManager.ClearUserID();
}

std::string LoginManager::SavePath() { return Files::DataFolder() + "/PlayerAccountInstance.json"; }

std::optional<AccountInformationInstance> LoginManager::LoadLocalAccountInformation() const {
  try {
    const auto json = Files::Read(SavePath());
    if (!json) return std::nullopt;
    AccountInformationInstance record;
    // The default member value is a new GUID, which would pass for an id from the file if the file
    // held none.
    record.UserID.clear();
    ReadJson(*json, record);
    if (record.UserID.empty()) return std::nullopt;
    // The digest covers UserID, AccountID and AccountType. If the type is changed from 0 to 1 by
    // hand, the digests differ, and the catch below turns the exception into nullopt.
    if (!record.Check.empty() && record.Check != record.NewCheck())  // earlier builds wrote none
      throw InvalidDataError("The account file is damaged.");
    if (record.AccessToken.value_or("").empty()) record.AccessToken = CredentialStore::Get(record.UserID);
    return record;
  } catch (const std::exception& error) {
    Log::Warning("Error while retrieving local save information");
    Log::Warning(error.what());
    return std::nullopt;
  }
}

void LoginManager::SaveLocalAccountInformation(const AccountInformationInstance& record) {
  CredentialStore::Set(record.UserID, record.AccessToken.value_or(""));
  // A copy, so that the file gets no token while the caller's record keeps its own.
  AccountInformationInstance stored = record;
  stored.AccessToken.reset();
  stored.Check = stored.NewCheck();
  try {
    Files::Write(SavePath(), WriteJson(stored, JsonForm::Indented));
  } catch (const FileError& error) {  // a full disk keeps nobody from playing
    Log::Error(error.what());
  }
}

void LoginManager::DiscardLocalAccountInformation() {
  // The file is read before it is deleted, because it tells which credential to remove. If it
  // can't be read, no credential is deleted.
  if (const auto record = LoadLocalAccountInformation()) CredentialStore::Delete(record->UserID);
  Files::Delete(SavePath());
}
