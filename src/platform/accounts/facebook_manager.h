#pragma once
#include <optional>
#include <string>

#include "engine/core/run/container.h"
#include "engine/outside/phone/i_facebook_service.h"

// Signs the player in with Facebook.
class FacebookManager : public Tracked {
 public:
  explicit FacebookManager(Container& container) : _service(container.Get<IFacebookService>()) {}

  // The profile as far as it has been read; the name may come after the login.
  std::optional<std::string> ProfileName, ProfileEmail, ProfileImageURL;

  using LoginSuccessful = Callback<std::string, std::optional<std::string>>;  // user id and token, if there is one
  void Login(LoginSuccessful successful, Callback<> cancelled, Callback<> failed);
  void Logout();
  bool IsInitialized() const { return _service.IsInitialized(); }
  bool IsLoggedIn() const { return IsInitialized() && _service.IsLoggedIn(); }

 private:
  bool AreFacebookAuthCredentialsOK() const;
  void LoginOnceInitialised(const LoginSuccessful& successful, const Callback<>& cancelled, const Callback<>& failed);
  void HandleIPhoneLimitedLogin(const LoginSuccessful& successful, const Callback<>& failed);
  void HandleLogin(const LoginSuccessful& successful);
  void LogAppActivationEvent();

  IFacebookService& _service;
};
