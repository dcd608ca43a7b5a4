#pragma once
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "events/core/lt_event_base.h"
#include "events/core/lt_event_schedule.h"
#include "events/core/lt_event_server_data.h"
#include "services/model/notifications/notification_sources.h"

class ButtonManager;
class ISceneLoader;
class TimeManager;

// Starts the events of the schedule, each in a scene of its own whose container has the run's id as its name; restores
// those that were running, writes them into the saved game, and forgets them when they end. Every scene has one, which
// sleeps until the scene's master calls OnGameLoadComplete, and for good where there is no schedule.
class LTEventManager : public Tracked, public IEventNotificationSource {
 public:
  explicit LTEventManager(Container& container);

  std::vector<Handle<LTEventBase>> CurrentLTEvents;  // in the order of their activation
  Event<> OnLoadingComplete;                         // once, when the saved events are back

  void OnGameLoadComplete();
  void Tick();

  bool IsReady() const { return _initialised == 0; }
  bool LTEventsEnabled() const;  // nothing starts before the player has the notice board
  Maybe<const LTEventSchedule> Schedule() const { return _data ? &*_data : nullptr; }
  Handle<LTEventBase> GetLTEvent(std::string_view id) const;

  void StartFreshLTEvent(Maybe<const LTEventScheduleData> row, Callback<> onDone = {});
  void StartFreshLTEvent(std::string_view id, Callback<> onDone = {});
  // For developers: without a tuning, from ten minutes on until tomorrow.
  void StartFreshLTEvent(std::string id, std::string configID, std::string bundleID, Callback<> onDone = {});
  void StopLTEvent(std::string_view id, Callback<> onDone = {});
  void KeepEnded(const LTEventBase& event);  // as it is now; again when it has sold something since
  void ShutdownForReset();                   // before the saved game is cleared or replaced

  bool AnyAlerts() const;
  std::vector<FutureEvent> GetFutureEventsWithStartNotifications() override;
  std::vector<NotificationData> GetNextNotificationsForRunningEvents() override;

 private:
  static constexpr TimeSpan TICK_RATE{TimeSpan::TicksPerMinute};

  void AddCommands();
  bool HasScene(std::string_view configID) const;

  void SanityCheckSerializedData();
  void DeserializeAllLTEvents();
  LTEventScheduleData RowOf(const LTEventServerDataStore& entry) const;
  void OnEventFinishedLoading();

  void CheckForNewLTEvents();
  void LoadLTEvent(LTEventScheduleData row, std::optional<std::string> savedData, Callback<> onDone);
  void StartLTEventWithSchedule(LTEventBase& event, const LTEventScheduleData& row,
                                const std::optional<std::string>& savedData, const Callback<>& onDone);
  void StartConfiggedAndLoadedLTEvent(LTEventBase& event, const Callback<>& onDone);
  void HandleOnLTEventComplete(const std::string& id);

  void HandleOnPreSave();
  void WriteEvents();
  bool IsKeptAsStored(const std::string& id) const;

  Container& _container;
  LTEventServerData& _eventServerData;
  const TimeManager& _timeManager;
  ButtonManager& _buttonManager;
  ISceneLoader& _sceneLoader;

  std::optional<LTEventSchedule> _data;
  int32_t _initialised = 1;  // steps that are still to be done: the schedule's, and one for each saved event
  DateTime _lastUpdate;
  std::set<std::string> _loading;  // ids whose scenes are on their way
  std::set<std::string> _leftOut;  // of this scene, since they can't be read or the build lacks them
};
