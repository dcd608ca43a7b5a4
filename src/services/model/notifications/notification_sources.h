#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/values/date_time.h"
#include "services/model/notifications/notification_data.h"

// What notifications need to know of features that a scene may lack. A feature that is there binds its own:
//
//   scene.Bind<LTEventManager, IEventNotificationSource>();

struct ILiveStreamNotificationSource {
  virtual ~ILiveStreamNotificationSource() = default;
  virtual float CalculateTotalPowerLevel() = 0;
  virtual float GetAutoCompleteLevel() = 0;  // of the score range that is recommended now
};

struct IEventNotificationSource {
  struct FutureEvent {
    DateTime StartTime;                  // by the game's clock
    std::string StartNotificationLocID;  // a text key
  };

  virtual ~IEventNotificationSource() = default;
  virtual std::vector<FutureEvent> GetFutureEventsWithStartNotifications() = 0;
  virtual std::vector<NotificationData> GetNextNotificationsForRunningEvents() = 0;
};
