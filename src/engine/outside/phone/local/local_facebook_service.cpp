/*
 * Plays a Facebook login with a single flag that is kept between runs. Both ways of logging in ask
 * the player through Confirm and then change the flag through SetLoggedIn; token and profile exist
 * only while it is set.
 */
#include "engine/outside/phone/local/local_facebook_service.h"

#include "engine/outside/crypto.h"
#include "engine/outside/device.h"
#include "engine/outside/phone/local/answer_later.h"

LocalFacebookService::LocalFacebookService(Container& container)
    : LocalSignIn(container), User{.Name = "Player", .UserId = Crypto::Md5(Device::Current().Secret + "facebook")} {}

void LocalFacebookService::Initialize(Callback<> done) {
  // IsInitialized() changes at once, before done is called. With Starts false, done is called all
  // the same.
  _isInitialized = Starts;
  AnswerLater(done);
}

std::optional<IFacebookService::Token> LocalFacebookService::CurrentToken() const {
  return IsLoggedIn() ? std::optional(Token{.Text = "local", .UserId = User.UserId}) : std::nullopt;
}

std::optional<IFacebookService::Profile> LocalFacebookService::LimitedProfile() const {
  return IsLoggedIn() ? std::optional(User) : std::nullopt;
}

void LocalFacebookService::LogIn(const std::vector<std::string>&, Callback<bool> isLoggedIn) {
  Confirm("Facebook", User.Name, {*this, [this, isLoggedIn](bool goesOn) {
                                    // A refusal here also ends a login that existed before, unlike
                                    // one in LogInWithPublishPermissions.
                                    SetLoggedIn(goesOn);
                                    isLoggedIn(goesOn);
                                  }});
}

void LocalFacebookService::SetLoggedIn(bool isLoggedIn) {
  // Logging in twice leaves the file alone, as only a real change is noted.
  if (std::exchange(_kept.IsLoggedIn, isLoggedIn) != isLoggedIn) _file.NoteChange();
}

void LocalFacebookService::RequestProfileName(Callback<std::optional<std::string>> done) {
  AnswerLater(done, User.Name);
}

void LocalFacebookService::LogInWithPublishPermissions(const std::vector<std::string>& permissions,
                                                       Callback<LoginResult> done) {
  Confirm("Facebook", User.Name, {*this, [this, permissions, done](bool goesOn) {
                                    if (goesOn) SetLoggedIn(true);
                                    // The token is taken after the login is set, so it exists
                                    // whenever the player goes on, and the next line may
                                    // dereference it. A player who was logged in and cancels gets
                                    // Cancelled together with a token.
                                    LoginResult result{!goesOn, CurrentToken()};
                                    if (goesOn && GrantsPublishing) result.AccessToken->Permissions = permissions;
                                    done(result);
                                  }});
}

void LocalFacebookService::FeedShare(const FeedPost& post, Callback<FeedResult> done) {
  Posted.push_back(post);
  AnswerLater(done, FeedAnswer);
}
