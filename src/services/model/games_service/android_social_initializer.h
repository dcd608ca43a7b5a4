/*
 * Puts the phone's service behind the common sign-in interface and keeps no sign-in state of its
 * own: IsAuthenticated asks the service each time.
 */
#pragma once
#include "services/model/games_service/i_social_platform_implementation.h"

class IGamesService;

// Signs in to the phone's games service.
class AndroidSocialInitializer : public Tracked, public ISocialPlatformImplementation {
 public:
  explicit AndroidSocialInitializer(IGamesService& service) : _service(service) {}

  void Setup(Callback<> onComplete, Callback<bool> externalOnComplete, bool enableManualAuth) override;
  bool IsAuthenticated() const override;

 private:
  void SignInAsync(Callback<bool> done, bool enableManualAuth);

  // Borrowed, so it must outlive this object.
  IGamesService& _service;
};
