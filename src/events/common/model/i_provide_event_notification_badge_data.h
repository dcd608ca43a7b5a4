/*
 * Lets a badge ask whether to show, and hear of changes.
 */
#pragma once
#include "engine/core/run/event.h"

struct IProvideEventNotificationBadgeData {
  virtual ~IProvideEventNotificationBadgeData() = default;

  Event<bool> OnNotificationStatusChanged;
  virtual bool DoShowNotification() const = 0;
};
