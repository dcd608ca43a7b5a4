#pragma once
#include <functional>
#include <memory>
#include <vector>

#include "engine/core/run/container.h"
#include "engine/core/values/date_time.h"

class ConstantsManager;
class DogItemCalculator;
class DogItemManager;
class DogModel;
class DogsList;
class InventoryItem;
class TickManager;
class TimeManager;
struct DogHeldItem;

// Moves all dogs through time, while the game runs and over the time that it has missed: they earn loyalty, and
// their treats, toys and strokes wear off. Between two such moments a dog's rate is constant, so a stretch of time
// comes to the same however it is cut.
//
//   const float perMinute = _loyaltyManager.CalculateLoyaltyPerSecond(dog) * 60;
class DogLoyaltyManager : public Tracked {
 public:
  explicit DogLoyaltyManager(Container& container);

  void Setup();  // once the catalogue of items is there, and before missed time is replayed
  bool IsSetup() const { return _isSetup; }

  // Every dog earns a little by itself, but only for so many seconds of the player's absence.
  float OfflineTimeCap() const;
  float BaseLoyaltyPerMinConst() const;
  float BaselineLoyaltyPerMin(float localOfflineTime) const;

  float CalculateLoyaltyPerSecond(const DogModel& dog, float localOfflineTime = 0) const;
  float CalculateLoyaltyPerSecForItem(const DogModel& dog, const InventoryItem& item) const;
  // The earliest date for an item that the catalogue lacks.
  DateTime GetSimpleEndTimeForStomachItem(const DogModel& dog, const DogHeldItem& item) const;
  DateTime GetSimpleEndTimeForToyItem(const DogModel& dog, const DogHeldItem& item) const;

  void TimestepOnline(DateTime initialTime, TimeSpan deltaTime);
  void TimestepOffline(DateTime initialTime, TimeSpan deltaTime);

  // For notifications, in seconds from now, if the player stays away. Neither changes a dog.
  float GetTimeTillAllItemsDecayed() const;  // of what ends within a day
  struct LevelUp {
    std::shared_ptr<DogModel> Dog;  // a copy, as it would be then
    float Seconds = 0;
  };
  std::vector<LevelUp> GetDogLevelUpTimes();  // the earliest first

 private:
  // The end of a stretch of constant rate, and what changes there.
  struct TimeCommandBlock {
    DateTime EndTime;
    std::function<void()> Command;
  };

  void HandleOnTick();
  void HandleOnTimeChunkTick(DateTime startTime, DateTime endTime);
  void Timestep(DogModel& dog, DateTime initialTime, TimeSpan deltaTime) const;
  std::vector<TimeCommandBlock> CalculateTimeBlocks(DogModel& dog, DateTime initialTime, TimeSpan deltaTime) const;
  DateTime GetOfflineCapTime(DateTime initialTime) const;
  DateTime GetEndTime(const DogHeldItem& item, float lengthBuff) const;
  void SimulateDogListForNotifications(const DogsList& list, DateTime initialTime, TimeSpan deltaTime);

  const DogItemManager& _dogItemManager;
  const DogItemCalculator& _dogItemCalculator;
  const TimeManager& _timeManager;
  const DogsList& _dogsList;
  const ConstantsManager& _constants;
  TickManager& _tickManager;

  bool _isSetup = false;
  DateTime _lastUpdate;
  bool _offline = false;
  TimeSpan _totalOfflineTime;  // since the last step online
};
