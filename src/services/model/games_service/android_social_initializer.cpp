/*
 * Signs in silently first and asks the player only if that fails and the caller allows it. Setup
 * joins its two callbacks into one, which SignInAsync calls with the outcome.
 */
#include "services/model/games_service/android_social_initializer.h"

#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/outside/phone/i_games_service.h"

void AndroidSocialInitializer::Setup(Callback<> onComplete, Callback<bool> externalOnComplete, bool enableManualAuth) {
  const auto finish = [onComplete, externalOnComplete](bool isSignedIn) {
    Log::Plain(Format("[Social Initialiser][Android] Sign-in result: {0}", {isSignedIn ? "True" : "False"}));
    onComplete();
    externalOnComplete(isSignedIn);
  };
  SignInAsync(finish, enableManualAuth);
}

void AndroidSocialInitializer::SignInAsync(Callback<bool> done, bool enableManualAuth) {
  using Status = IGamesService::SignInStatus;
  // Here the callbacks run before Setup returns, so a caller must be ready for them by then.
  if (IsAuthenticated()) return done(true);
  const auto decide = [done](Status status) { done(status == Status::Success); };
  const auto askIfFailed = [=, this](Status status) {
    // Success needs no second try, and without leave to ask, the failure is final and is passed on
    // as false.
    if (status == Status::Success || !enableManualAuth) return decide(status);
    _service.SignInManually({*this, decide});
  };
  _service.SignIn({*this, askIfFailed});
}

bool AndroidSocialInitializer::IsAuthenticated() const {
  const bool isSignedIn = _service.IsAuthenticated();
  Log::Plain(Format("[Social Initialiser][Android] Is authenticated? {0}", {isSignedIn ? "True" : "False"}));
  return isSignedIn;
}
