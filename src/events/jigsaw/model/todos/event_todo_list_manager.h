#pragma once
#include "engine/core/run/container.h"
#include "events/jigsaw/model/todos/event_todo_list_save_data.h"

class EventTodoMasterFactory;
class TimeManager;
struct JigsawAndRaffleSaveData;

// An event's to-do list: fills the slots from their pools, lets complete to-dos be claimed, and refreshes claimed slots
// when their time has come. It works from Initialize to Dispose, on records that the event loads and saves. Whatever
// goes wrong is logged and leaves a slot empty.
//
//   _list.OnTodoClaimed.Add(*this, [this](const auto& config, auto&) { Pay(config.Tokens); });
//   _list.TryClaimTodo("Daily");
class EventTodoListManager : public Tracked, public IDisposable {
 public:
  explicit EventTodoListManager(Container& container);

  Event<> OnInitialized;  // the slots are there
  Event<const EventTodoListTodoConfig&, EventTodoSlotInstance&> OnTodoClaimed;
  Event<IEventTodo&> OnTodoComplete;
  Event<IEventTodo&, const EventTodoListTodoConfig&, float> OnTodoProgressMade;  // with the progress before
  Event<EventTodoSlotInstance&, const EventTodoSlotConfig&> OnSlotRefreshed;
  Event<> OnClaimableUpdated;  // their number has changed

  void Initialize();
  bool IsInitialized() const { return _initialized; }
  void Tick();
  void Dispose() override;

  bool TryClaimTodo(std::string_view slotID);
  bool TryHCRefreshSlot(std::string_view slotID);  // within a second; the caller takes the gems

  bool IsSlotClaimable(std::string_view slotID) const;
  static bool IsSlotClaimable(const EventTodoSlotInstance& slot);
  bool IsAnySlotClaimable() const { return _claimableTodos > 0; }
  int32_t NumberTodosClaimable() const { return _claimableTodos; }
  void CalcClaimableTodos();  // by itself once a second, as some kinds tell of no progress

  DateTime GetStartTimeForSlot(const EventTodoSlotConfig& config) const;
  DateTime GetRefeshTimeForSlot(std::string_view slotID) const;  // if it is claimed by then
  DateTime GetRefeshTimeForSlot(const EventTodoSlotInstance& slot, const EventTodoSlotConfig& config) const;
  TimeSpan GetRemainingRefreshTimeForSlot(const EventTodoSlotInstance& slot, const EventTodoSlotConfig& config) const;
  DateTime GetSoonestRefreshTime() const;  // of claimed slots, as no others refresh; without any, the latest of dates

 private:
  static constexpr double THROTTLE = 1;  // real seconds

  void RestoreTodo(EventTodoSlotInstance& slot);
  void MatchSaveToConfig();
  void Sanitise(const EventTodoPool& pool);

  bool IsDue(const EventTodoSlotInstance& slot, const EventTodoSlotConfig& config) const;
  void RefreshAndReturnSlot(EventTodoSlotInstance& slot, const EventTodoSlotConfig& config);
  void RefreshSlot(EventTodoSlotInstance& slot, const EventTodoSlotConfig& config);
  Maybe<const EventTodoListTodoConfig> DrawFromPool(const std::string& poolID);
  std::shared_ptr<IEventTodo> GenerateToDo(const EventTodoConfig& config);

  void HandleProgress(IEventTodo& todo, float from, float to);
  void DisposeTodo(const EventTodoSlotInstance& slot);

  TimeManager& _timeManager;
  const EventTodoListConfig& _config;
  EventTodoListSaveData& _saveData;
  EventTodoMasterFactory& _masterFactory;
  const JigsawAndRaffleSaveData& _eventSaveData;

  int32_t _claimableTodos = 0;
  double _lastUpdate = -THROTTLE;
  bool _initialized = false;
};
