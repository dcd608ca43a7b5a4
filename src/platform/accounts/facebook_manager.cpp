/*
 * Runs a Facebook login through the service and reports the outcome through the successful,
 * cancelled or failed callback. Login first sees that the SDK is initialized, then reuses a
 * session that is good enough, and otherwise prompts the player. iPhones take the limited login,
 * which gives a profile but no token; other devices give a token, and the name arrives separately.
 */
#include "platform/accounts/facebook_manager.h"

#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/outside/device.h"

void FacebookManager::Login(LoginSuccessful successful, Callback<> cancelled, Callback<> failed) {
  Log::Plain("Account is registered with facebook, attempt facebook login");
  if (!_service.IsInitialized()) return LoginOnceInitialised(successful, cancelled, failed);

  _service.SetDataProcessingOptions("LDU", 0, 0);
  const bool isIPhone = Device::Current().IsIPhone();
  const auto succeed = [=, this] {
    if (isIPhone)
      HandleIPhoneLimitedLogin(successful, failed);
    else
      HandleLogin(successful);
  };
  // A session counts only if it can supply what its handler reads: a limited profile on an iPhone,
  // elsewhere a token with both text and user id. Otherwise the player is asked again.
  if (_service.IsLoggedIn() && (isIPhone ? _service.LimitedProfile().has_value() : AreFacebookAuthCredentialsOK())) {
    if (!isIPhone) Log::Plain("Facebook already logged in");
    return succeed();
  }

  const auto finish = [=, this](bool isLoggedIn) {
    if (!isLoggedIn) {
      Log::Plain("Facebook login cancelled");
      return cancelled();
    }
    Log::Plain("Facebook successfully logged in");
    LogAppActivationEvent();
    succeed();
  };
  if (isIPhone) return _service.LogInLimited({*this, finish});
  Log::Plain("Facebook not logged in, OR credentials not OK - prompt user to login with facebook");
  _service.LogIn({"public_profile", "email"}, {*this, finish});
}

void FacebookManager::LoginOnceInitialised(const LoginSuccessful& successful, const Callback<>& cancelled,
                                           const Callback<>& failed) {
  const auto logIn = [=, this] {
    // Asking again before going back to Login keeps a failed initialization from sending the two
    // methods round in a circle.
    if (_service.IsInitialized()) return Login(successful, cancelled, failed);
    Log::Plain("Failed to initialize facebook SDK");
    failed();
  };
  _service.Initialize({*this, logIn});
}

void FacebookManager::HandleIPhoneLimitedLogin(const LoginSuccessful& successful, const Callback<>& failed) {
  const auto profile = _service.LimitedProfile();
  // An empty user id would name no account, so it counts as a failure, like a missing profile.
  if (!profile || profile->UserId.empty()) return failed();
  Log::Plain("Got Limited Profile Name:" + profile->Name + ", Email:" + profile->Email +
             ", ImageURL:" + profile->ImageUrl);
  ProfileName = profile->Name;
  ProfileEmail = profile->Email;
  ProfileImageURL = profile->ImageUrl;
  successful(profile->UserId, std::nullopt);
}

void FacebookManager::HandleLogin(const LoginSuccessful& successful) {
  // The answer may come after successful has run, so whoever reads ProfileName there can find it
  // still unset.
  _service.RequestProfileName({*this, [this](std::optional<std::string> name) { ProfileName = std::move(name); }});
  const auto token = _service.CurrentToken().value_or(IFacebookService::Token());
  successful(token.UserId, token.Text);
}

bool FacebookManager::AreFacebookAuthCredentialsOK() const {
  const auto token = _service.CurrentToken();
  return token && !token->Text.empty() && !token->UserId.empty();
}

void FacebookManager::Logout() {
  ProfileName.reset();
  _service.LogOut();
}

void FacebookManager::LogAppActivationEvent() {
  Log::Plain("LogAppActivationEvent IsLoggedIn:" + ToText(IsLoggedIn()));
  if (IsLoggedIn()) _service.SendAppActivation();
  Log::Plain("LogAppActivationEvent Complete");
}
