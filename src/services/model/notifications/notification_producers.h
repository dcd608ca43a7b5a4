#pragma once
#include <cstdint>
#include <string>

#include "engine/core/run/container.h"
#include "engine/core/values/date_time.h"
#include "services/model/notifications/push_notification_settings.h"

class DogModel;
class GameServerData;
class ILocalisationManager;
class RecipeManager;
struct IPushNotificationScheduler;

// Foresees what will happen in the sanctuary if the player stays away, and queues a notification for each kind that
// the player wants to hear of.
class NotificationProducers : public Tracked {
 public:
  NotificationProducers(Container& container, IPushNotificationScheduler& scheduler);

  void Setup();
  void QueueAll();  // one that fails is an error in the log, and the others go on

 private:
  using Keys = PushNotificationSettings::Keys;

  void QueueDonationsFull();
  void QueueStoryOrNewDog();
  void QueueLiveStreamReady();
  void QueueItemsRunOut();
  void QueueKitchenFinished();
  void QueueWorkshopFinished();
  void QueueFreeItem();
  void QueueEventStarts();
  void QueueEventTasks();
  void QueueReminders();

  void QueueFinished(RecipeManager& station, const Keys& keys, float priority);
  int32_t SecondsUntil(DateTime time) const;
  std::string AnyText(const Keys& keys, const std::string& name = {}) const;
  std::string NameOf(const DogModel& dog) const;
  std::string AnyDogsName() const;

  Container& _container;
  IPushNotificationScheduler& _scheduler;
  const PushNotificationSettings& _settings;
  const ILocalisationManager& _localisation;
  GameServerData& _gameServerData;
  int32_t _maxLevel = 0;  // of the sanctuary
};
