/*
 * Picks the way of signing in once, by whether the container has a games service, and forwards
 * everything to it. The dummy stands in otherwise, so _impl is never null after construction.
 */
#include "services/model/games_service/platform_social_initializer.h"

#include "engine/outside/phone/i_games_service.h"
#include "services/model/games_service/android_social_initializer.h"
#include "services/model/games_service/dummy_social_initializer.h"

PlatformSocialInitializer::PlatformSocialInitializer(Container& container) {
  if (const Maybe<IGamesService> service = container.Find<IGamesService>())
    _impl = std::make_unique<AndroidSocialInitializer>(*service);
  else
    _impl = std::make_unique<DummySocialInitializer>();
}

void PlatformSocialInitializer::Setup(Callback<> onComplete, Callback<bool> externalOnComplete, bool enableManualAuth) {
  _impl->Setup(std::move(onComplete), std::move(externalOnComplete), enableManualAuth);
}

void PlatformSocialInitializer::EnsureAuthenticatedAsync(Callback<bool> done, bool enableManualAuth) {
  // Skips a second sign-in; done then runs before this method returns.
  if (IsAuthenticated()) return done(true);
  Setup({}, std::move(done), enableManualAuth);
}
