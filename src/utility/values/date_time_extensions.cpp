/*
 * Converts, prints and rounds dates, and moves them out of a part of the day.
 */
#include "utility/values/date_time_extensions.h"

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"

namespace DateTimeExtensions {

DateTime FromUnixEpochToLocal(int64_t unixEpochTime) { return DateTime::FromUnixSeconds(unixEpochTime).ToLocalTime(); }

std::string ConvertDateTimeToDDMMYY(DateTime dateTime) {
  return Format("{0}/{1}/{2}", {dateTime.Month(), dateTime.Day(), dateTime.Year() % 100});
}

DateTime RoundUp(DateTime dateTime, TimeSpan span) {
  const DateTime down = RoundDown(dateTime, span);
  // With quarters of an hour, 10:37 goes down to 10:30 and so up to 10:45; 10:30 stays.
  return down == dateTime ? dateTime : down + span;
}

DateTime RoundDown(DateTime dateTime, TimeSpan span) {
  return span.Ticks == 0 ? dateTime : dateTime - TimeSpan(dateTime.Ticks() % span.Ticks);
}

DateTime SkipTimeOfDaySegment(DateTime time, float hourFrom, float hourTo) {
  const auto isHour = [](float hour) { return hour >= 0 && hour < 24; };
  if (!isHour(hourFrom) || !isHour(hourTo))
    throw InvalidOperationError("hourFrom and hourTo must be in the range [0,24)");
  const TimeSpan from = TimeSpan::FromHours(hourFrom), to = TimeSpan::FromHours(hourTo), now = time.TimeOfDay();
  const bool passesMidnight = to < from;
  // Past midnight either side suffices. The end is outside, and equal hours make an empty segment.
  const bool isInside = passesMidnight ? now >= from || now < to : now >= from && now < to;
  if (!isInside) return time;
  // From 23 to 7, 2:00 moves to 7:00 the same day, but 23:30 to 7:00 the next.
  return time.Date() + to + (now < to ? TimeSpan() : TimeSpan::FromDays(1));
}

}  // namespace DateTimeExtensions
