#pragma once
#include "services/model/games_service/platform_social_initializer.h"

// What only Apple's games service has. This build never talks to it, so none of these has any effect.

class GameCenterManager {};

// The service's own button in a corner of the screen.
class AppleAccessPointController {
 public:
  explicit AppleAccessPointController(const PlatformSocialInitializer& initializer)
      : _platformSocialInitializer(initializer) {}

  void ShowAccessPointActiveTopLeft() { SetAccessPointActive(IsSignedIn()); }
  void ShowAccessPointActiveTopRight() { SetAccessPointActive(IsSignedIn()); }
  void ShowAccessPointActiveBottomLeft() { SetAccessPointActive(IsSignedIn()); }
  void ShowAccessPointActiveBottomRight() { SetAccessPointActive(IsSignedIn()); }
  void HideAccessPoint() {
    if (IsSignedIn()) SetAccessPointActive(false);
  }
  void SetAccessPointActive(bool) {}

 private:
  bool IsSignedIn() const { return _platformSocialInitializer.IsAuthenticated(); }

  const PlatformSocialInitializer& _platformSocialInitializer;
};

class AppleChallengeManager {
 public:
  explicit AppleChallengeManager(const PlatformSocialInitializer& initializer)
      : _platformSocialInitializer(initializer) {}

  void ShowChallengesUIAsync() { _platformSocialInitializer.IsAuthenticated(); }

 private:
  const PlatformSocialInitializer& _platformSocialInitializer;
};
