#pragma once
#include <memory>

#include "engine/core/run/container.h"
#include "services/model/games_service/i_social_platform_implementation.h"

// The player's sign-in to the games service, whichever store's it is, if the phone has one. App-wide.
class PlatformSocialInitializer {
 public:
  explicit PlatformSocialInitializer(Container& container);

  void Setup(Callback<> onComplete, Callback<bool> externalOnComplete, bool enableManualAuth);
  bool IsAuthenticated() const { return _impl->IsAuthenticated(); }
  void EnsureAuthenticatedAsync(Callback<bool> done, bool enableManualAuth);  // inside the call when signed in

 private:
  std::unique_ptr<ISocialPlatformImplementation> _impl;
};
