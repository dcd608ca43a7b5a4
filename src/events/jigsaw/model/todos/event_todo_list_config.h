#pragma once
#include <algorithm>
#include <vector>

#include "content/texts/shown_number.h"
#include "engine/core/data/text.h"
#include "events/jigsaw/model/todos/i_event_todo.h"

struct EventTodoSlotConfig {
  std::string ID, Pool;
  float RefreshTimeM = 0;          // a claimed slot refreshes at the clock's next multiple of this; 0: never
  bool IsHCRefreshable = false;    // or earlier, for gems
  bool Repeatable = false;         // for the display only
  bool RefreshAfterClaim = false;  // at once
  int32_t DelayStart = 0;          // seconds after the player's start of the event
  DESCRIBE(ID, Pool, RefreshTimeM, IsHCRefreshable, Repeatable, RefreshAfterClaim, DelayStart)
};

// In a save it lists what is left to draw, and its flags mean nothing.
struct EventTodoPool {
  std::string ID;
  bool Sequential = false;  // the first is drawn, not any
  bool NoReplace = false;   // what leaves a slot isn't put back
  std::vector<std::string> ConfigIDs;
  DESCRIBE(ID, Sequential, NoReplace, ConfigIDs)
};

struct EventTodoListTodoConfig : EventTodoConfig {
  int32_t Tokens = 0;
  std::string NameID;  // of a text, in which "[N]" stands for the goal
  DESCRIBE_MORE(EventTodoConfig, Tokens, NameID)
};

inline std::string WithTodoGoal(std::string_view text, float goal) { return Replace(text, "[N]", ShownNumber(goal)); }

// The to-do list's part of an event's tuning: slots, each of which draws one to-do at a time from a pool.
struct EventTodoListConfig : IProvideEventTodoFactoryConfig {
  std::vector<EventTodoSlotConfig> Slots;
  std::vector<EventTodoPool> Pools;
  std::vector<EventTodoListTodoConfig> TodoConfigs;

  Maybe<const EventTodoSlotConfig> GetSlot(std::string_view id) const {
    return Find(Slots, id, &EventTodoSlotConfig::ID);
  }
  Maybe<const EventTodoPool> GetPool(std::string_view id) const { return Find(Pools, id, &EventTodoPool::ID); }
  Maybe<const EventTodoListTodoConfig> GetTodoConfig(std::string_view id) const {
    return Find(TodoConfigs, id, &EventTodoConfig::ConfigID);
  }
  Maybe<const EventTodoConfig> FindTodoConfig(std::string_view id) const override { return GetTodoConfig(id).Get(); }

 private:
  template <class T>
  static const T* Find(const std::vector<T>& list, std::string_view id, auto key) {
    const auto found = std::ranges::find(list, id, key);
    return found == list.end() ? nullptr : &*found;
  }

  DESCRIBE(Slots, Pools, TodoConfigs)
};
