#pragma once
#include "engine/core/run/event.h"
#include "engine/core/values/values.h"

// The cat that walks through the sanctuary to offer a video, as the dogs see it. Not every scene has one.
struct IVideoAdCat {
  virtual ~IVideoAdCat() = default;

  Event<> OnVideoAdCatEnterSanctuary, OnVideoAdCatLeaveSanctuary;
  virtual Vector3 GetCatPosition() const = 0;  // in the world, while it is there
};
