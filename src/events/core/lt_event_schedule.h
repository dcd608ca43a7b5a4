#pragma once
#include <functional>
#include <optional>
#include <string_view>
#include <vector>

#include "engine/core/run/lifetime.h"
#include "events/core/lt_event_schedule_data.h"

class Container;
struct CalendarItem;

// All runs of events that the game knows of, in the order of their file.
class LTEventSchedule {
 public:
  // The downloaded one with the times of the platform's calendar, or a developer's own. None is logged as an error.
  static std::optional<LTEventSchedule> Load(Container& container);

  const std::vector<LTEventScheduleData>& GetItems() const { return *_items; }
  Maybe<const LTEventScheduleData> GetItem(std::string_view id) const;
  bool ContainsID(std::string_view id) const { return static_cast<bool>(GetItem(id)); }
  std::vector<LTEventScheduleData> GetItemsWhere(const std::function<bool(const LTEventScheduleData&)>& holds) const;
  void PrintID() const;  // of every row, into the log
  void AddDebugItem(LTEventScheduleData row) { _items->push_back(std::move(row)); }

 private:
  static std::optional<LTEventSchedule> Read(std::string_view text);
  void ApplyCalendar(const std::vector<CalendarItem>& calendar);

  std::optional<std::vector<LTEventScheduleData>> _items;  // a schedule that was loaded has them
  DESCRIBE(_items)
};
