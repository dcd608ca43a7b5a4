#pragma once
#include <cstdint>
#include <string>

#include "engine/core/run/event.h"

// Notifications that call the player back. They are worked out anew whenever the player leaves, so whoever has one to
// send queues it then. Times are seconds from now; messages and titles are finished texts.
//
//   _scheduler.OnPreSchedule.Add(*this, [this] { _scheduler.QueueNotification(SecondsLeft(), Message(), 2, true); });
struct IPushNotificationScheduler {
  virtual ~IPushNotificationScheduler() = default;

  Event<> OnPreSchedule;

  virtual void EnableNotifications(bool isEnabled) = 0;  // the player's choice; the caller saves it

  // Always sent. Without a title of its own it never comes at night, whatever skipNight says.
  virtual void ForceQueueNotification(int32_t time, const std::string& message, bool skipNight) = 0;
  virtual void ForceQueueNotification(int32_t time, const std::string& message, const std::string& title,
                                      bool skipNight) = 0;

  // Of those within an hour only that of the highest priority is sent, and likewise of those within a day.
  virtual void QueueNotification(int32_t time, const std::string& message, float priority, bool skipNight) = 0;
  virtual void QueueNotification(int32_t time, const std::string& message, const std::string& title, float priority,
                                 bool skipNight) = 0;
};
