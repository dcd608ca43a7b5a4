#pragma once
#include "engine/core/log/log.h"
#include "services/model/games_service/i_social_platform_implementation.h"

// For builds without a games service: nobody is ever signed in.
struct DummySocialInitializer : ISocialPlatformImplementation {
  void Setup(Callback<> onComplete, Callback<bool> externalOnComplete, bool) override {
    Log::Plain("[Achievements] Dummy initializer - no platform active.");
    onComplete();
    externalOnComplete(false);
  }
  bool IsAuthenticated() const override { return false; }
};
