#pragma once
#include <optional>
#include <string>
#include <vector>

#include "engine/core/run/container.h"
#include "engine/core/run/event.h"
#include "engine/outside/phone/i_apple_sign_in_service.h"
#include "platform/accounts/account_information_instance.h"
#include "platform/records/user_data.h"

class FacebookManager;
class PlatformServer;
struct ApplicationSettings;
struct EmptyData;
struct SubscriptionData;

// Why a login failed.
struct LoginErrorEventArgs {
  std::optional<LoginData> Reply;  // none when the sign-in service failed, or the login couldn't be started
  bool IsAboutAccount = true;      // false when the same account may well work the next time
};

// The player's account: logs it in to the platform server, alone or through Facebook or Apple, and links
// a guest's account to these.
class PlayerAccountManager : public Tracked {
 public:
  explicit PlayerAccountManager(Container& container);

  std::optional<AccountInformationInstance> AccountInformation;  // of who is logged in, or is being so

  void Login(AccountInformationInstance record, Callback<> loginSuccessful);
  void LoginCurrentGuestWithFacebook(Callback<> loginSuccessful, Callback<> loginFailed, Callback<> loginCancelled);
  void LoginCurrentGuestWithAppleID(Callback<> loginSuccessful, Callback<> loginCancelled,
                                    Callback<> alreadyRegistered);
  void GetAccountsRegisteredToDevice(Callback<std::vector<RecoveredUserData::Entry>> accountsRetrieved);
  void DropAccountSearch() { ++_lastSearch; }  // it gets no answer; a login does this, too
  void RegisterEmail(const std::string& emailAddress, Callback<> successful, Callback<> failed);
  void LogOut();
  void LogOutFacebook();

  void AcceptPrivacyTerms();
  void SetAllowDataSharing(bool allow);
  bool PrivacyTermsAccepted() const;
  bool AllowDataSharing() const;  // true without an account

  Maybe<UserGame> UserGameData();
  Maybe<const UserGame> UserGameData() const;
  std::string AccountID() const;  // the game record's id; "" without one
  std::string UserID() const;
  std::string UserName() const;
  bool IsAccountLinkedToFacebook() const { return IsOfType(Constants::AccountTypes::FACEBOOK); }
  bool IsAccountLinkedToApple() const { return IsOfType(Constants::AccountTypes::APPLE); }

  Event<Constants::AccountTypes> OnExternalAccountLoginCancelled;
  Event<const LoginErrorEventArgs&> OnErrorDuringLogin;
  Event<const EmptyData&> OnErrorDuringAddAccount;
  Event<const RecoveredUserData&> OnErrorDuringRecoverUser;
  Event<const SubscriptionData&> OnErrorDuringEmailSubscribe;

 private:
  bool IsOfType(Constants::AccountTypes type) const {
    return AccountInformation && AccountInformation->AccountType == type;
  }

  void FacebookLogin(const Callback<>& loginSuccessful);
  void AppleLogin(const Callback<>& loginSuccessful);
  void AppleSignIn(const std::optional<std::string>& token, const Callback<>& loginSuccessful);
  void LoginServerWithExternalAccountAuth(const std::string& userID, std::optional<std::string> accessToken,
                                          std::optional<std::string> profileName,
                                          std::optional<std::string> profileEmail,
                                          std::optional<std::string> profileImageUrl,
                                          const Callback<>& loginSuccessful);
  void LoginServer(const Callback<>& loginSuccessful);
  void HandleServerLoginResult(const LoginData& reply, const Callback<>& loginSuccessful);
  void HandleExternalAccountLoginFailed(Constants::AccountTypes type, bool isAboutAccount);

  void AddExternalAccount(Constants::AccountTypes type, const std::string& userID, const Callback<>& added,
                          const Callback<>& failed);
  void HandleAddAccount(Constants::AccountTypes type, const std::string& userID, const EmptyData& reply,
                        const Callback<>& added, const Callback<>& failed);

  PlatformServer& _platformServer;
  FacebookManager& _facebookManager;
  IAppleSignInService& _appleService;
  const ApplicationSettings& _applicationSettings;
  uint32_t _lastSearch = 0;
};
