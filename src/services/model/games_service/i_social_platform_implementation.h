#pragma once
#include "engine/core/run/callback.h"

// One store's way of signing the player in to its games service.
struct ISocialPlatformImplementation {
  virtual ~ISocialPlatformImplementation() = default;

  // Calls both, in this order, whatever came of it. With enableManualAuth the player is asked when the silent way
  // fails.
  virtual void Setup(Callback<> onComplete, Callback<bool> externalOnComplete, bool enableManualAuth) = 0;
  virtual bool IsAuthenticated() const = 0;
};
