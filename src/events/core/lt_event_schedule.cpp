/*
 * Builds the list of event runs from JSON text and answers lookups in it. Load picks the source of
 * the text, Read parses and checks it, and ApplyCalendar then moves single rows to the platform's
 * times. The lookups use _items without a check, which holds because Read gives back a schedule
 * only if its rows are there.
 */
#include "events/core/lt_event_schedule.h"

#include "app/settings/application_settings.h"
#include "content/downloads/dlc_data_manager.h"
#include "engine/core/log/log.h"
#include "engine/core/run/container.h"
#include "platform/settings/platform_settings_manager.h"

std::optional<LTEventSchedule> LTEventSchedule::Load(Container& container) {
  const auto& settings = container.Get<ApplicationSettings>();
  // The local text is used only if it is switched on and not empty. It returns before the calendar
  // step, so its own times stand.
  if (settings.UseLocalEvents() && !settings.LocalEventJSon.empty()) return Read(settings.LocalEventJSon);

  // A failed load becomes an empty text, which Read logs and turns into nullopt.
  auto schedule = Read(container.Get<DLCDataManager>().LoadAndDecrypt("EventScheduleData.json").value_or(""));
  if (const auto& platform = container.Get<PlatformSettingsManager>(); schedule && platform.Data)
    schedule->ApplyCalendar(platform.GetHollowmereCalendars());
  return schedule;
}

std::optional<LTEventSchedule> LTEventSchedule::Read(std::string_view text) {
  if (text.empty()) {
    Log::Error("LTEVENT: Invalid LTEvent Schedule data, schedule json empty");
    return std::nullopt;
  }
  try {
    LTEventSchedule schedule;
    ReadJson(text, schedule);
    // Text that parses but leaves the rows unset ends in the same error as text that throws.
    if (schedule._items) return schedule;
  } catch (const std::exception& error) {
    Log::Warning(std::string("LTEVENT: ") + error.what());
  }
  Log::Error("LTEVENT: Invalid LTEvent Schedule data, schedule corrupt");
  return std::nullopt;
}

void LTEventSchedule::ApplyCalendar(const std::vector<CalendarItem>& calendar) {
  for (const CalendarItem& item : calendar) {
    const auto row = std::ranges::find(*_items, item.id, &LTEventScheduleData::ID);
    if (row == _items->end() || row->GetStartUnixTimestamp() == item.startTime) continue;
    Log::Plain(Format("LTEVENT: event: {0}, started time: {1} has been updated to {2}",
                      {item.id, row->GetStartUnixTimestamp(), item.startTime}));
    // This also moves the pre-start to the same second, so a moved run has no span between the
    // two.
    row->SetStartUnixTimestamp(item.startTime);
    row->SetEndUnixTimestamp(item.endTime);
    // The DateTime fields are worked out from the stamps and would keep the old times without this
    // call.
    row->AfterLoad();
  }
}

Maybe<const LTEventScheduleData> LTEventSchedule::GetItem(std::string_view id) const {
  const auto row = std::ranges::find(*_items, id, &LTEventScheduleData::ID);
  // Points into the vector, so it holds only until rows are added.
  return row == _items->end() ? nullptr : &*row;
}

std::vector<LTEventScheduleData> LTEventSchedule::GetItemsWhere(
    const std::function<bool(const LTEventScheduleData&)>& holds) const {
  std::vector<LTEventScheduleData> rows;
  std::ranges::copy_if(*_items, std::back_inserter(rows), holds);
  return rows;
}

void LTEventSchedule::PrintID() const {
  for (const LTEventScheduleData& row : *_items) Log::Plain("the id is " + row.ID);
}
