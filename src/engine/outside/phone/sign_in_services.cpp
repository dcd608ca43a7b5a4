/*
 * Plays the Facebook and Apple sign-ins without a network. Each service holds a made-up player
 * whose id is derived from the device, and answers through MainThread::Post with what its public
 * settings call for.
 */
#include "engine/core/main_thread.h"
#include "engine/outside/crypto.h"
#include "engine/outside/device.h"
#include "engine/outside/phone/i_apple_sign_in_service.h"
#include "engine/outside/phone/i_facebook_service.h"

// The same device gives the same id at each start, and the suffix keeps it apart from the Apple
// one.
LocalFacebookService::LocalFacebookService()
    : User{.Name = "Player", .UserId = Crypto::Md5(Device::Current().Id + "facebook")} {}

void LocalFacebookService::Initialize(Callback<> done) {
  // The callback carries no result, so the outcome has to be in place before it is posted.
  _isInitialized = Starts;
  MainThread::Post([done] { done(); });
}

std::optional<IFacebookService::Token> LocalFacebookService::CurrentToken() const {
  return _isLoggedIn ? std::optional(Token{.Text = "local", .UserId = User.UserId}) : std::nullopt;
}

std::optional<IFacebookService::Profile> LocalFacebookService::LimitedProfile() const {
  return _isLoggedIn ? std::optional(User) : std::nullopt;
}

void LocalFacebookService::LogIn(const std::vector<std::string>&, Callback<bool> isLoggedIn) {
  _isLoggedIn = !Cancels;
  // The flag is read when the task runs, so the service must live until then.
  MainThread::Post([this, isLoggedIn] { isLoggedIn(_isLoggedIn); });
}

void LocalFacebookService::RequestProfileName(Callback<std::optional<std::string>> done) {
  MainThread::Post([name = User.Name, done] { done(name); });
}

LocalAppleSignInService::LocalAppleSignInService()
    : Answer{.State = CredentialState::Authorized,
             .UserId = Crypto::Md5(Device::Current().Id + "apple"),
             .DisplayName = "Player",
             .IdentityToken = "local"} {}

void LocalAppleSignInService::SignIn(Callback<Reply> done) {
  MainThread::Post([answer = Answer, done] { done(answer); });
}

void LocalAppleSignInService::GetCredentialState(const std::string& userId, Callback<Reply> done) {
  Reply answer = Answer;
  // Only the id that SignIn hands out has the state in Answer; any other is unknown.
  if (userId != answer.UserId) answer.State = CredentialState::NotFound;
  MainThread::Post([answer, done] { done(answer); });
}
