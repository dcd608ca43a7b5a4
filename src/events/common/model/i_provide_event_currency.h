#pragma once
#include "engine/core/run/event.h"

// What an event is played for: coupons, points.
struct IProvideEventCurrency {
  virtual ~IProvideEventCurrency() = default;

  Event<float, float> OnCurrencyQuantUpdated;  // from, to
  virtual float EventCurrency() const = 0;
};
