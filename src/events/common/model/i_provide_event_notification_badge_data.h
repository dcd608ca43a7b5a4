#pragma once
#include "engine/core/event.h"

struct IProvideEventNotificationBadgeData {
  virtual ~IProvideEventNotificationBadgeData() = default;

  Event<bool> OnNotificationStatusChanged;
  virtual bool DoShowNotification() const = 0;
};
