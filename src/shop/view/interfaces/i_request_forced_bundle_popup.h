#pragma once
#include "engine/core/run/callback.h"
#include "engine/core/run/event.h"

class ShopPackInstance;

// A pack view that can ask for its pack to be shown as an offer. A ForcedBundlePopupListener beside it answers.
struct IRequestForcedBundlePopup {
  virtual ~IRequestForcedBundlePopup() = default;

  // The pack, what buys it, and what follows when the popup is closed.
  Event<const ShopPackInstance&, Callback<const ShopPackInstance&>, Callback<>> OnForcedBundlePopupRequested;
};
