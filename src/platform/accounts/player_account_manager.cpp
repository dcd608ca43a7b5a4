/*
 * Logs the current account in, and links a guest to Facebook or Apple. Login takes over a record
 * as AccountInformation, the state that the whole class shares, and picks a path by account type.
 * The external paths first obtain a user id and profile details; all paths then meet in
 * LoginServer and HandleServerLoginResult. Answers arrive through callbacks, perhaps after a
 * logout, so code that changes the account on an answer checks that it is still there. When a
 * guest is linked, the local record changes only after the server has agreed.
 */
#include "platform/accounts/player_account_manager.h"

#include <algorithm>

#include "app/settings/application_settings.h"
#include "engine/core/data/enums.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/outside/credential_store.h"
#include "platform/accounts/facebook_manager.h"
#include "platform/platform_server.h"

using Constants::AccountTypes;

namespace {

// Whether a failed login means that something is wrong with the account itself. The server may be down,
// in maintenance or out of reach.
bool IsAboutAccount(const LoginData& reply) {
  using namespace Constants;
  // Without a success status the error codes are not looked at: a 404 concerns the account, a 500
  // does not.
  if (!reply.IsSuccessStatusCode) return reply.StatusCode == 401 || reply.StatusCode == 403 || reply.StatusCode == 404;
  // One code outside this list is enough: maintenance alone gives false, maintenance together with
  // another error gives true. An empty list gives false, since all_of holds for no elements.
  return !std::ranges::all_of(reply.errors, [](int32_t error) {
    return error == ERROR_GAME_IN_MAINTENANCE || error == ERROR_USER_MAINTENANCE ||
           error == ERROR_USERGAME_MAINTENANCE || error == OFFLINE_ERROR || error == OFFLINE_OK ||
           error == OFFLINE_NOPE;
  });
}

}  // namespace

PlayerAccountManager::PlayerAccountManager(Container& container)
    : _platformServer(container.Get<PlatformServer>()),
      _facebookManager(container.Get<FacebookManager>()),
      _appleService(container.Get<IAppleSignInService>()),
      _applicationSettings(container.Get<ApplicationSettings>()) {}

void PlayerAccountManager::Login(AccountInformationInstance record, Callback<> loginSuccessful) {
  DropAccountSearch();
  // Taken before the record is moved into AccountInformation, after which record should no longer
  // be read.
  const AccountTypes type = record.AccountType;
  AccountInformation = std::move(record);
  if (type == AccountTypes::APPLE)
    AppleLogin(loginSuccessful);
  else if (type == AccountTypes::FACEBOOK)
    FacebookLogin(loginSuccessful);
  else
    LoginServer(loginSuccessful);
}

void PlayerAccountManager::FacebookLogin(const Callback<>& loginSuccessful) {
  // The profile fields are read when Facebook answers, not when the login starts. The name may
  // still be missing then, and goes to the server as nullopt.
  const auto logIn = [=, this](const std::string& userID, const std::optional<std::string>& token) {
    LoginServerWithExternalAccountAuth(userID, token, _facebookManager.ProfileName, _facebookManager.ProfileEmail,
                                       _facebookManager.ProfileImageURL, loginSuccessful);
  };
  const auto cancel = [this] { OnExternalAccountLoginCancelled(AccountTypes::FACEBOOK); };
  const auto fail = [this] {
    // Tells two failures apart: an SDK that did not start says nothing about the account, while a
    // failure with the SDK running is put down to the account.
    HandleExternalAccountLoginFailed(AccountTypes::FACEBOOK, _facebookManager.IsInitialized());
  };
  _facebookManager.Login({*this, logIn}, {*this, cancel}, {*this, fail});
}

void PlayerAccountManager::AppleLogin(const Callback<>& loginSuccessful) {
  Log::Plain("Running AppleLogin");
  // Id and token are copied, because AccountInformation may be reset before Apple answers.
  const std::string accountID = AccountInformation->AccountID;
  const std::optional<std::string> token = AccountInformation->AccessToken;
  // The credential check needs a known id, and the login after it uses the stored token. If either
  // is missing, the player signs in anew.
  if (accountID.empty() || token.value_or("").empty()) return AppleSignIn(token, loginSuccessful);

  Log::Plain("Attempting apple login");  // where nobody vouches for an account, its id is a key, and never logged
  const auto logIn = [=, this](const IAppleSignInService::Reply& reply) {
    Log::Plain("AppleLogin callback credentialState: " + NameOf(reply.State));
    // The stored id and token are used only if Apple still calls them authorized. Any other state
    // counts as a fault of the account, whereas an error in asking does not, so the remembered
    // account survives it.
    if (reply.Error.empty() && reply.State == IAppleSignInService::CredentialState::Authorized)
      LoginServerWithExternalAccountAuth(accountID, token, reply.DisplayName, reply.Email, std::nullopt,
                                         loginSuccessful);
    else
      HandleExternalAccountLoginFailed(AccountTypes::APPLE, reply.Error.empty());
  };
  _appleService.GetCredentialState(accountID, {*this, logIn});
}

void PlayerAccountManager::AppleSignIn(const std::optional<std::string>& token, const Callback<>& loginSuccessful) {
  const auto logIn = [=, this](const IAppleSignInService::Reply& reply) {
    if (!reply.Error.empty()) {
      Log::Plain("Apple login failed with error:" + reply.Error);
      // Marked as being about the account, so LoginManager discards the remembered one.
      return HandleExternalAccountLoginFailed(AccountTypes::APPLE, true);
    }
    Log::Plain("Apple login succeeded");
    Log::Plain("Apple displayName:" + reply.DisplayName + ", email:" + reply.Email);
    // The reply supplies the id and the profile, but the token is the record's own and may be
    // absent.
    LoginServerWithExternalAccountAuth(reply.UserId, token, reply.DisplayName, reply.Email, std::nullopt,
                                       loginSuccessful);
  };
  _appleService.SignIn({*this, logIn});
}

void PlayerAccountManager::LoginServerWithExternalAccountAuth(const std::string& userID,
                                                              std::optional<std::string> accessToken,
                                                              std::optional<std::string> profileName,
                                                              std::optional<std::string> profileEmail,
                                                              std::optional<std::string> profileImageUrl,
                                                              const Callback<>& loginSuccessful) {
  if (!AccountInformation) return;  // logged out meanwhile
  // Only AccountID takes the external id. UserID stays the record's own, because the credential
  // store keeps the token under it.
  AccountInformation->AccountID = userID;
  AccountInformation->AccessToken = std::move(accessToken);
  AccountInformation->ProfileName = std::move(profileName);
  AccountInformation->ProfileEmail = std::move(profileEmail);
  AccountInformation->ProfileImageURL = std::move(profileImageUrl);
  Log::Plain("Logging in " + NameOf(AccountInformation->AccountType) + " account " + AccountInformation->UserID);
  LoginServer(loginSuccessful);
}

// Needs AccountInformation to be set; Login fills it just before, and
// LoginServerWithExternalAccountAuth checks it.
void PlayerAccountManager::LoginServer(const Callback<>& loginSuccessful) {
  const AccountInformationInstance& account = *AccountInformation;
  const std::string device = Device::Current().Secret;
  // A new guest has no AccountID yet, so a fresh GUID goes out as userId, and the id in the
  // server's reply takes its place later. The device secret sent along is the same one that
  // GetAccountsRegisteredToDevice searches by.
  _platformServer.Login(
      device,
      {.userId = account.AccountID.empty() ? Crypto::NewGuid() : account.AccountID,
       .storeUserId = device,
       .socialType = account.AccountType,
       .access_token = account.AccessToken,
       .name = account.ProfileName,
       .email = account.ProfileEmail},
      {*this, [=, this](const LoginData& reply) { HandleServerLoginResult(reply, loginSuccessful); }});
}

void PlayerAccountManager::HandleServerLoginResult(const LoginData& reply, const Callback<>& loginSuccessful) {
  if (reply.HasErrors(true)) {
    Log::Plain("HandleServerLoginResult() has errors:");
    for (const int32_t error : reply.errors) Log::Plain("error code:" + ToText(error));
    // IsAboutAccount decides whether LoginManager forgets the remembered account, so a server in
    // maintenance must not set it.
    return OnErrorDuringLogin({.Reply = reply, .IsAboutAccount = IsAboutAccount(reply)});
  }
  if (!AccountInformation) return;  // logged out meanwhile
  // The client keeps no tokens, so offline the account's own goes on being used.
  std::string token = reply.access_token;
  // Looked up under UserID, the key that LoginManager saves the token with, and not under
  // AccountID.
  if (token.empty()) token = CredentialStore::Get(AccountInformation->UserID);
  AccountInformation->AccountID = reply.userAccount.account_id;
  AccountInformation->AccessToken = token;
  AccountInformation->AccountType = reply.userAccount.account_type;
  // Has to be in place before loginSuccessful runs, as the callback may go on to make requests
  // that need the token.
  _platformServer.AccessToken = token;
  Log::Plain("Login successful");
  loginSuccessful();
}

void PlayerAccountManager::HandleExternalAccountLoginFailed(AccountTypes type, bool isAboutAccount) {
  // Dropped before the event, so that listeners do not find the failed record still in use.
  if (IsOfType(type)) AccountInformation.reset();
  OnErrorDuringLogin({.IsAboutAccount = isAboutAccount});
}

void PlayerAccountManager::LoginCurrentGuestWithFacebook(Callback<> loginSuccessful, Callback<> loginFailed,
                                                         Callback<> loginCancelled) {
  // Linking needs only the user id, so the token is ignored. The guest's own record stays
  // untouched until the server replies.
  const auto add = [=, this](const std::string& userID, const std::optional<std::string>&) {
    AddExternalAccount(AccountTypes::FACEBOOK, userID, loginSuccessful, loginFailed);
  };
  _facebookManager.Login({*this, add}, loginCancelled, loginFailed);
}

// An error from Apple is reported as cancelled, whatever its cause. alreadyRegistered runs for
// each refusal by the server, since AddExternalAccount takes a single callback for failure.
void PlayerAccountManager::LoginCurrentGuestWithAppleID(Callback<> loginSuccessful, Callback<> loginCancelled,
                                                        Callback<> alreadyRegistered) {
  const auto add = [=, this](const IAppleSignInService::Reply& reply) {
    if (reply.Error.empty())
      AddExternalAccount(AccountTypes::APPLE, reply.UserId, loginSuccessful, alreadyRegistered);
    else
      loginCancelled();
  };
  _appleService.SignIn({*this, add});
}

void PlayerAccountManager::AddExternalAccount(AccountTypes type, const std::string& userID, const Callback<>& added,
                                              const Callback<>& failed) {
  if (!AccountInformation) return;  // logged out meanwhile
  // Here user_id names the guest's present account and account_id the external one to be linked to
  // it.
  _platformServer.AddAccount(
      {.user_id = AccountInformation->AccountID, .account_type = type, .account_id = userID},
      {*this, [=, this](const EmptyData& reply) { HandleAddAccount(type, userID, reply, added, failed); }});
}

void PlayerAccountManager::HandleAddAccount(AccountTypes type, const std::string& userID, const EmptyData& reply,
                                            const Callback<>& added, const Callback<>& failed) {
  Log::Plain(Format("HandleAddAccountDelegate, Status:{0}:{1}", {reply.StatusCode, reply.ErrorText()}));
  // The account is checked once more, as a logout may come between the request and its answer.
  if (!reply.HasErrors() && AccountInformation) {
    AccountInformation->AccountType = type;
    if (type == AccountTypes::APPLE) AccountInformation->AccountID = userID;  // the next start asks Apple about it
    return added();
  }
  // Three cases: a failed status gets a plain note, a social account that exists already is
  // expected and gets none, and other errors are logged as errors. The failed callback and the
  // event follow in each case.
  if (!reply.IsSuccessStatusCode)
    Log::Plain(Format("Added account but got {0} result", {reply.StatusCode}));
  else if (!reply.Has(Constants::ERROR_SOCIAL_ACCOUNT_EXISTS))
    Log::Error(Format("Unhandled errors {0} during {1} login", {reply.ErrorText(), NameOf(type)}));
  // The guest plays on without the link, so the Facebook session that was opened for it is closed
  // again.
  if (type == AccountTypes::FACEBOOK && _facebookManager.IsLoggedIn()) _facebookManager.Logout();
  failed();
  OnErrorDuringAddAccount(reply);
}

void PlayerAccountManager::GetAccountsRegisteredToDevice(
    Callback<std::vector<RecoveredUserData::Entry>> accountsRetrieved) {
  const auto answer = [=, this, search = ++_lastSearch](const RecoveredUserData& reply) {
    // Each search raises _lastSearch and remembers its own number. If search 1 answers after
    // search 2 has begun, 1 differs from 2 and the late answer is dropped without a callback.
    if (search != _lastSearch) return;
    if (reply.HasErrors(true)) return OnErrorDuringRecoverUser(reply);
    std::vector<RecoveredUserData::Entry> users = reply.users;
    // Some errors can get past the check above; with those, no kept user is added to the list.
    const auto kept = reply.HasErrors() ? std::nullopt : _platformServer.KeptUser();
    // Dereferences kept, so it may run only where kept is known to be set; the && in the next
    // condition sees to that.
    const auto isKept = [&](const auto& user) { return user.userGame.id == kept->userGame.id; };
    // If the server returns the ids 3 and 5 and the kept user has 7, the caller gets 3, 5 and 7. A
    // kept 5 would add nothing.
    if (kept && std::ranges::none_of(users, isKept)) users.push_back(*kept);  // the server has lost its database
    accountsRetrieved(users);
  };
  _platformServer.RecoverUser(Device::Current().Secret, {*this, answer});
}

void PlayerAccountManager::RegisterEmail(const std::string& emailAddress, Callback<> successful, Callback<> failed) {
  const auto answer = [=, this](const SubscriptionData& reply) {
    // A reply with errors raises the event and then runs failed. One without errors that still
    // reports no success runs failed alone.
    if (reply.HasErrors()) OnErrorDuringEmailSubscribe(reply);
    if (!reply.HasErrors() && reply.success)
      successful();
    else
      failed();
  };
  const std::string language(LanguageCode(_applicationSettings.CurrentLanguage()));
  _platformServer.SubcribeToNewsletter(emailAddress, language, Constants::MailingListIDs::HOLLOWMERE, {*this, answer});
}

void PlayerAccountManager::LogOut() {
  // Asked before the reset, which takes the account type away together with the record.
  if (IsAccountLinkedToFacebook()) _facebookManager.Logout();
  AccountInformation.reset();
  _platformServer.Logout();
}

void PlayerAccountManager::LogOutFacebook() { _facebookManager.Logout(); }

// The result points into AccountInformation, so don't hold on to it across a login or logout. It
// is null without an account or without game data.
Maybe<UserGame> PlayerAccountManager::UserGameData() {
  return AccountInformation && AccountInformation->GameUserData ? &*AccountInformation->GameUserData : nullptr;
}

// The cast lets both versions share one lookup. The method it calls changes nothing, and the
// result is const again.
Maybe<const UserGame> PlayerAccountManager::UserGameData() const {
  return const_cast<PlayerAccountManager&>(*this).UserGameData().Get();
}

// Both setters need game data to be present; the getters below do without.
void PlayerAccountManager::AcceptPrivacyTerms() { UserGameData()->gdpr_acceptance = true; }
void PlayerAccountManager::SetAllowDataSharing(bool allow) { UserGameData()->allow_data_sharing = allow; }
bool PlayerAccountManager::PrivacyTermsAccepted() const { return UserGameData() && UserGameData()->gdpr_acceptance; }
// Without game data sharing counts as allowed, while the privacy terms count as not accepted.
bool PlayerAccountManager::AllowDataSharing() const { return !UserGameData() || UserGameData()->allow_data_sharing; }

// This is the id of the game data, not the AccountID in AccountInformation; without game data it
// is empty.
std::string PlayerAccountManager::AccountID() const { return UserGameData() ? ToText(UserGameData()->id) : ""; }
std::string PlayerAccountManager::UserID() const { return AccountInformation ? AccountInformation->UserID : ""; }

std::string PlayerAccountManager::UserName() const {
  // Local play shows "Guest" even for an account linked to Facebook. Otherwise a linked account
  // whose name has not arrived yet gives an empty text.
  if (_applicationSettings.SaveLocally || !IsAccountLinkedToFacebook()) return "Guest";
  return _facebookManager.ProfileName.value_or("");
}
