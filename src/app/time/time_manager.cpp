/*
 * Gives the game its time, which is the device's clock plus the saved offset, and derives from it
 * the part of the day, the waits and the next meeting with the dogs. The static methods below work
 * on the dates and spans they are given and know nothing of the offset, apart from the Unix time
 * of now, which asks the device directly.
 */
#include "app/time/time_manager.h"

#include "app/state/game_server_data.h"
#include "engine/core/data/enums.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/story/story_value.h"

void TimeManager::Initialise(Container& container) { _gameServerData = container.Find<GameServerData>(); }

DateTime TimeManager::GetTime() const { return DateTime::UtcNow() + GetCheatedTime(); }
DateTime TimeManager::GetLocalisedTime() const { return DateTime::Now() + GetCheatedTime(); }

TimeSpan TimeManager::GetCheatedTime() const {
  return _gameServerData ? TimeSpan::FromSeconds(_gameServerData->GameplayData.CheatedTime) : TimeSpan();
}

void TimeManager::CheatTime(TimeSpan span) {
  if (!_gameServerData) return;
  // The offset is stored as a float, so the check below uses the rounded value that will be saved,
  // not the exact sum.
  const auto offset = static_cast<float>((GetCheatedTime() + span).TotalSeconds());
  // A year inside the dates that can be stored: time zones, timers and the clock itself need room.
  const int32_t year = (DateTime::UtcNow() + TimeSpan::FromSeconds(offset)).Year();
  // Allows the years 1602 to 9998, and throws before anything is written.
  if (year <= 1601 || year >= 9999) throw OutOfRangeError("span", "The game's time would leave the calendar.");
  _gameServerData->GameplayData.CheatedTime = offset;
  _gameServerData->SaveState(false);
  Log::Plain("Game time after cheating: " + GetTime().ToString());
}

// Whole hours divided by six: 5:59 gives 0, Night, and 6:00 gives 1, Dawn; 23 gives 3, Dusk.
TimeOfDay TimeManager::GetTimeOfDay(DateTime time) { return static_cast<TimeOfDay>(time.Hour() / 6); }

bool TimeManager::IsTimeOfDay(std::string_view name) const {
  return EqualsIgnoreCase(NameOf(GetTimeOfDay(GetLocalisedTime())), name);
}

StoryValue TimeManager::IsTimeOfDayFromYarn(std::span<const StoryValue> values) const {
  return !values.empty() && IsTimeOfDay(values[0].AsText());
}

TimeSpan TimeManager::GetRemainingTimeUntil(DateTime expiry) const { return std::max(TimeSpan(), expiry - GetTime()); }

// The next meeting is the start of the next part of the day: at 03:00 it is 06:00, and at 12:00
// sharp it is already 18:00.
DateTime TimeManager::GetNextInteractionTime() const {
  const DateTime now = GetLocalisedTime();
  switch (GetTimeOfDay(now)) {
    case TimeOfDay::Night:
      return now.Date() + TimeModel::MorningInteractionTime;
    case TimeOfDay::Dawn:
      return now.Date() + TimeModel::MiddayInteractionTime;
    case TimeOfDay::Noon:
      return now.Date() + TimeModel::EveningInteractionTime;
    case TimeOfDay::Dusk:
      break;
  }
  // From 18:00 on the next one is tomorrow's morning.
  return now.Date().AddDays(1) + TimeModel::MorningInteractionTime;
}

DateTime TimeManager::Midnight(DateTime date, int32_t daysAhead) {
  return date.AddDays(daysAhead) -
         TimeSpan(date.TimeOfDay().Ticks / TimeSpan::TicksPerMillisecond * TimeSpan::TicksPerMillisecond);
}

// Seconds and fractions of the given date survive: 14:20:37 with 9 hours and 30 minutes becomes
// 09:30:37.
DateTime TimeManager::DateTimeAtTime(DateTime date, int32_t daysAhead, int32_t hours, int32_t minutes) {
  return date.Date().AddDays(daysAhead) + TimeSpan(hours, minutes, 0) +
         TimeSpan(date.TimeOfDay().Ticks % TimeSpan::TicksPerMinute);
}

int64_t TimeManager::GetUnixTimeStampNow() { return GetUnixTimeStampFromUTCDateTime(DateTime::UtcNow()); }

// Whole seconds only, cut towards zero, so 1.9 seconds after the epoch gives 1.
int64_t TimeManager::GetUnixTimeStampFromUTCDateTime(DateTime dateTime) {
  return (dateTime.Ticks() - DateTime::UnixOffset) / TimeSpan::TicksPerSecond;
}

DateTime TimeManager::GetDateTimeFromUnixTimestamp(int64_t seconds) { return DateTime::FromUnixSeconds(seconds); }

std::string TimeManager::GetTimeString(TimeSpan span, bool includeSeconds) {
  const std::string days = span.Days() >= 1 ? ToText(span.Days()) + ":" : "";
  return days + Format(includeSeconds ? "{0:D2}:{1:D2}:{2:D2}" : "{0:D2}:{1:D2}",
                       {span.Hours(), span.Minutes(), span.Seconds()});
}

// Parts that are zero are left out: a day and five minutes give "1d5m", and 40 seconds without
// includeSeconds give an empty text.
std::string TimeManager::GetFriendlyTimeString(TimeSpan span, bool includeSeconds) {
  std::string text;
  const auto add = [&](int32_t count, char unit) {
    if (count > 0) text += ToText(count) + unit;
  };
  add(span.Days(), 'd');
  add(span.Hours(), 'h');
  add(span.Minutes(), 'm');
  if (includeSeconds) add(span.Seconds(), 's');
  return text;
}

// Hours are dropped while a full day is left, so 47 hours read "1 Day".
std::string TimeManager::GetEventCountdownTimeString(TimeSpan span) {
  if (span.Days() > 0) return ToText(span.Days()) + (span.Days() == 1 ? " Day" : " Days");
  return Format("{0:D2}:{1:D2}:{2:D2}", {span.Hours(), span.Minutes(), span.Seconds()});
}
