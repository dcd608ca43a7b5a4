#pragma once
#include <cstdint>
#include <string>

#include "engine/core/run/callback.h"
#include "engine/core/values/values.h"
#include "ui/i_view.h"

struct ZoneDefinition;

struct IZoneView : virtual IView {
  Event<int32_t, int32_t> OnChunkLoadComplete;  // pieces of the background: how many are there, and of how many

  virtual void SetZoneData(const ZoneDefinition& zone, Callback<> onComplete) = 0;
  virtual void SetBackgroundImage(const std::string& bundleId, const std::string& spriteName,
                                  Callback<> onComplete) = 0;
  virtual void HideForegroundItems(bool isHidden) = 0;
  virtual Rect GetCameraBounds() const = 0;  // the whole background
};
