/*
 * Holds the state of the to-do list that outlives a session: the slots, and the IDs that their
 * pools have left. A running to-do is an object in its slot, while the save knows it by ID and
 * text; BeforeStore turns the object into text, and the list manager rebuilds it from both.
 */
#pragma once
#include <memory>

#include "events/jigsaw/model/todos/event_todo_list_config.h"
#include "utility/serializable/serializable_date_time.h"

// One slot, and the to-do that it holds, if any.
class EventTodoSlotInstance {
 public:
  std::string SlotID;
  SerializableDateTime StartTime{DateTime::MinValue()};  // when it got this to-do
  std::string TaskSave;
  bool ShouldForceRefresh = false;

  Event<> OnClaimed;  // whenever that is set, also to what it was

  const std::string& ConfigID() const { return _configID; }
  Maybe<IEventTodo> Todo() const { return _todo.get(); }
  Maybe<const EventTodoListTodoConfig> Config() const { return _config; }
  // The ID follows the to-do and not the config, so a slot whose to-do couldn't be made has an
  // empty one.
  void SetTodoData(std::shared_ptr<IEventTodo> todo, Maybe<const EventTodoListTodoConfig> config) {
    _todo = std::move(todo);
    _config = config;
    _configID = _todo ? _todo->ConfigID() : "";
  }

  bool Claimed() const { return _claimed; }
  void SetClaimed(bool isClaimed) {
    _claimed = isClaimed;
    OnClaimed();
  }

  void BeforeStore() {
    // Without a to-do the loaded text is left as it is.
    if (_todo) TaskSave = _todo->Serialize();
  }

 private:
  std::string _configID;
  bool _claimed = false;
  std::shared_ptr<IEventTodo> _todo;
  Maybe<const EventTodoListTodoConfig> _config;

  static constexpr std::pair<std::string_view, std::string_view> OldNames[] = {{"ConfigID", "_configID"}};
  DESCRIBE(SlotID, _configID, StartTime, TaskSave, _claimed, ShouldForceRefresh)
};

struct EventTodoListSaveData {
  std::vector<std::shared_ptr<EventTodoSlotInstance>> SlotInstances;
  // What can still be drawn, not the full pools of the config.
  std::vector<EventTodoPool> RemovalPools;

  Maybe<EventTodoSlotInstance> GetSlot(std::string_view id) const {
    const auto found = std::ranges::find(SlotInstances, id, &EventTodoSlotInstance::SlotID);
    return found == SlotInstances.end() ? nullptr : found->get();
  }
  Maybe<EventTodoPool> GetPool(std::string_view id) {
    const auto found = std::ranges::find(RemovalPools, id, &EventTodoPool::ID);
    return found == RemovalPools.end() ? nullptr : &*found;
  }

  // GetSlot and the loops over the slots dereference every entry unchecked.
  void AfterLoad() { std::erase(SlotInstances, nullptr); }
  DESCRIBE(SlotInstances, RemovalPools)
};

// An event that has a to-do list.
struct IProvideEventTodoData {
  virtual ~IProvideEventTodoData() = default;
  virtual const EventTodoListConfig& GetEventTodoListConfig() const = 0;
  virtual EventTodoListSaveData& GetEventTodoListSaveData() const = 0;
};
