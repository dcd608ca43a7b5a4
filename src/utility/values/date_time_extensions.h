#pragma once
#include <cstdint>
#include <string>

#include "engine/core/values/date_time.h"

namespace DateTimeExtensions {

DateTime FromUnixEpochToLocal(int64_t unixEpochTime);    // from seconds
std::string ConvertDateTimeToDDMMYY(DateTime dateTime);  // month first, without zeros: "3/7/24"

// To whole multiples of a span, such as quarters of an hour. No span at all changes nothing.
DateTime RoundUp(DateTime dateTime, TimeSpan span);
DateTime RoundDown(DateTime dateTime, TimeSpan span);

// Moves a time out of a part of the day, which may go past midnight: SkipTimeOfDaySegment(time, 23, 7)
// puts off until 7 in the morning what would come at night. Throws InvalidOperationError for hours that
// no day has.
DateTime SkipTimeOfDaySegment(DateTime time, float hourFrom, float hourTo);

}  // namespace DateTimeExtensions
