#pragma once
#include <vector>

#include "engine/core/run/container.h"
#include "engine/core/run/task.h"
#include "services/model/notifications/i_push_notification_scheduler.h"
#include "services/model/notifications/notification_data.h"
#include "services/model/notifications/notification_producers.h"

class GameLocalData;
class INotificationService;

// The one writer of the device's notifications. Whenever the game loses the focus it takes back what it has handed
// over before and hands over a fresh set. One in each scene; what is scheduled outlives it.
//
//   notifications on                     a line of build/drive; `focus off` then schedules, and `phone` lists them
class PushNotificationManager : public Tracked, public IPushNotificationScheduler, public IDisposable {
 public:
  static constexpr float NightStartHour = 23, NightEndHour = 7;  // what would come between them comes at the end

  explicit PushNotificationManager(Container& container);

  void Setup();  // at the end of the scene's start; asks for the device's permission when notifications are on
  void EnableNotifications(bool isEnabled) override;
  void Dispose() override { Cleanup(); }
  void Withdraw();  // until the next Setup, as the game is being erased

  void SetNotifications();  // the whole pass, inside the call

  void ForceQueueNotification(const NotificationData& notification);
  void ForceQueueNotification(int32_t time, const std::string& message, bool skipNight) override;
  void ForceQueueNotification(int32_t time, const std::string& message, const std::string& title,
                              bool skipNight) override;
  void QueueNotification(int32_t time, const std::string& message, float priority, bool skipNight) override;
  void QueueNotification(int32_t time, const std::string& message, const std::string& title, float priority,
                         bool skipNight) override;

 private:
  struct QueuedNotification {
    int32_t Time = 0;
    std::string Message, Title;
    float Priority = 0;
  };

  Task SetupDevice();
  void Cleanup();
  void HandleOnAppFocusChanged(bool isFocused);
  void ScheduleBestOf(const std::vector<QueuedNotification>& candidates);
  void ScheduleNotification(const QueuedNotification& notification);
  std::string DefaultTitle() const;
  DateTime LocalNow() const;

  Container& _container;
  INotificationService& _service;
  GameLocalData& _gameLocalData;
  NotificationProducers _producers;
  TaskRun _deviceSetup;
  bool _isInitialised = false;  // the device takes notifications, and the focus is followed
  std::vector<QueuedNotification> OneHourNotifications, OneDayNotifications, ForcedNotifications;
};
