#pragma once
#include <array>
#include <string>

#include "engine/core/values/date_time.h"

// Durations as players read them.
namespace TimeSpanExtension {

std::string ToPrettyString(TimeSpan timeSpan);      // "01:15", "01:02:03", with days "1:02:03:04"
std::string ToHourString(TimeSpan timeSpan);        // "3 hours", "1 hour", "5 minutes", below that "00:42"; no days
std::string ToHoursHrsMinsSecs(TimeSpan timeSpan);  // "1d2h", "2h5m", "5m3s", "59s"

// All hours, minutes and seconds: "2 hours 5 seconds". The words: hour, hours, minute, minutes, second, seconds.
std::string ToHoursHrsMinsSecsTranslated(TimeSpan timeSpan, const std::array<std::string, 6>& translatedStrings);

// The two largest units, as countdowns have them: "2d5h", or with words that begin with a space "2 d 5 h". The
// words are those of ILocalisationManager::GetShortTimeSpanStrings: day, days, hour, hours ...
std::string ToDaysHoursHrsMinsSecsLocalised(TimeSpan timeSpan, const std::array<std::string, 8>& translatedStrings);

}  // namespace TimeSpanExtension
