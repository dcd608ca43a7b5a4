/*
 * Writes durations either as clock digits or as numbers with their units. Part makes one unit and
 * leaves it empty below 1; the methods that join several units rely on this to leave some out.
 * ToHourString falls back on ToPrettyString for short times, and ToHoursHrsMinsSecs is
 * ToDaysHoursHrsMinsSecsLocalised with fixed words.
 */
#include "utility/values/time_span_extension.h"

#include <string_view>
#include <vector>

#include "engine/core/data/text.h"

namespace {

// A number and its unit: the singular of 1, the plural of all others. Nothing for less than 1.
std::string Part(int32_t number, std::string_view separator, const std::string& singular, const std::string& plural) {
  return number < 1 ? "" : Format("{0}{1}{2}", {number, separator, number == 1 ? singular : plural});
}

}  // namespace

namespace TimeSpanExtension {

// The largest unit above 0 decides the form, but minutes are shown even at 0: 26 hours, 3 minutes
// and 4 seconds give "1:02:03:04", 5 seconds "00:05".
std::string ToPrettyString(TimeSpan timeSpan) {
  const int32_t days = timeSpan.Days(), hours = timeSpan.Hours(), minutes = timeSpan.Minutes(),
                seconds = timeSpan.Seconds();
  if (days >= 1) return Format("{0}:{1:00}:{2:00}:{3:00}", {days, hours, minutes, seconds});
  if (hours >= 1) return Format("{0:00}:{1:00}:{2:00}", {hours, minutes, seconds});
  return Format("{0:00}:{1:00}", {minutes, seconds});
}

// What lies below the chosen unit is cut off, not rounded: 2 hours and 59 minutes read "2 hours".
std::string ToHourString(TimeSpan timeSpan) {
  if (timeSpan.Hours() >= 1) return Part(timeSpan.Hours(), " ", "hour", "hours");
  if (timeSpan.Minutes() >= 1) return Part(timeSpan.Minutes(), " ", "minute", "minutes");
  return ToPrettyString(timeSpan);
}

std::string ToHoursHrsMinsSecs(TimeSpan timeSpan) {
  return ToDaysHoursHrsMinsSecsLocalised(timeSpan, {"d", "d", "h", "h", "m", "m", "s", "s"});
}

std::string ToHoursHrsMinsSecsTranslated(TimeSpan timeSpan, const std::array<std::string, 6>& translatedStrings) {
  const auto& [hour, hours, minute, minutes, second, seconds] = translatedStrings;
  std::vector<std::string> parts = {Part(timeSpan.Hours(), " ", hour, hours),
                                    Part(timeSpan.Minutes(), " ", minute, minutes),
                                    Part(timeSpan.Seconds(), " ", second, seconds)};
  // An empty part would still get its separator in Join and leave a double space. When all three
  // are gone, the text is empty.
  std::erase(parts, "");
  return Join(parts, " ");
}

std::string ToDaysHoursHrsMinsSecsLocalised(TimeSpan timeSpan, const std::array<std::string, 8>& translatedStrings) {
  const auto& [day, days, hour, hours, minute, minutes, second, seconds] = translatedStrings;
  const std::array<std::string, 4> parts = {
      Part(timeSpan.Days(), "", day, days), Part(timeSpan.Hours(), "", hour, hours),
      Part(timeSpan.Minutes(), "", minute, minutes), Part(timeSpan.Seconds(), "", second, seconds)};
  // Finds the largest unit that isn't empty and adds its direct neighbour only: 1 day and 5
  // minutes read "1d", as the hours between them are empty.
  for (std::size_t i = 0; i < 3; ++i) {
    if (parts[i].empty()) continue;
    // The words lie in pairs, so 2 * i is the singular of unit i, and its leading space speaks for
    // the plural too. No gap is added after a word that brings its own, or before an empty
    // neighbour.
    const bool wantsGap =
        translatedStrings[2 * i].starts_with(' ') && !parts[i].ends_with(' ') && !parts[i + 1].empty();
    return parts[i] + (wantsGap ? " " : "") + parts[i + 1];
  }
  // Under a minute the seconds stand alone, and below one second the text is empty.
  return parts[3];
}

}  // namespace TimeSpanExtension
