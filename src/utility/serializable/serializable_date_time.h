#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <utility>

#include "engine/core/data/described.h"
#include "engine/core/values/date_time.h"

// A date of the saved game, stored to the last 100 nanoseconds. It reads and is written like the date
// itself, and begins as the device's time of now:
//
//   if (_timeManager->GetTime() > oven.StartTime + TimeSpan::FromMinutes(5)) oven.StartTime = now;
//
// The earliest date stands for "never", with an old rule that saved games rely on: written to a date
// that is there, it counts until the game is loaded again, and then the date from before is back. What
// shall be "never" in the file too is made anew, LastPrompt = SerializableDateTime(DateTime::MinValue()),
// or set to zero.
class SerializableDateTime {
 public:
  SerializableDateTime() : SerializableDateTime(::DateTime::UtcNow()) {}
  SerializableDateTime(::DateTime dateTime) { *this = dateTime; }

  ::DateTime DateTime() const;
  operator ::DateTime() const { return DateTime(); }
  SerializableDateTime& operator=(::DateTime dateTime);  // throws OutOfRangeError before the year 1601

  void SetZero() { _iDT = 0; }  // in the file: until the game is loaded again, the date reads as before
  bool IsZero() const { return _iDT == 0; }

  std::string ToString() const;

 private:
  void AfterLoad() { _isCached = false; }

  mutable int64_t _iDT = 0;  // as a file time
  mutable ::DateTime _dateTimeCache;
  mutable bool _isCached = false;

  static constexpr std::pair<std::string_view, std::string_view> OldNames[] = {{"InternalDateTime", "_iDT"}};
  DESCRIBE(_iDT)
};

// Seen from here too, so that stored dates take part in sums and comparisons as dates do.
DateTime operator+(DateTime date, TimeSpan span);
DateTime operator-(DateTime date, TimeSpan span);
TimeSpan operator-(DateTime a, DateTime b);
bool operator==(const DateTime& a, const DateTime& b);
auto operator<=>(const DateTime& a, const DateTime& b);
