#pragma once
#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

// Dates and durations as signed counts of 100 nanoseconds. Dates count from the start of the year 1
// and reach to the end of the year 9999; what leaves that range throws an OutOfRangeError.

class TimeSpan {
 public:
  static constexpr int64_t TicksPerMillisecond = 10'000, TicksPerSecond = 10'000'000,
                           TicksPerMinute = 60 * TicksPerSecond, TicksPerHour = 60 * TicksPerMinute,
                           TicksPerDay = 24 * TicksPerHour;

  constexpr TimeSpan() = default;
  constexpr explicit TimeSpan(int64_t ticks) : Ticks(ticks) {}
  TimeSpan(int32_t hours, int32_t minutes, int32_t seconds) : TimeSpan(0, hours, minutes, seconds) {}
  TimeSpan(int32_t days, int32_t hours, int32_t minutes, int32_t seconds);
  static constexpr TimeSpan MaxValue() { return TimeSpan(INT64_MAX); }
  static constexpr TimeSpan MinValue() { return TimeSpan(INT64_MIN); }
  static TimeSpan FromDays(double days);
  static TimeSpan FromHours(double hours);
  static TimeSpan FromMinutes(double minutes);
  static TimeSpan FromSeconds(double seconds);

  // The parts, each cut off towards zero and with the duration's sign.
  int32_t Days() const { return static_cast<int32_t>(Ticks / TicksPerDay); }
  int32_t Hours() const { return static_cast<int32_t>(Ticks / TicksPerHour % 24); }
  int32_t Minutes() const { return static_cast<int32_t>(Ticks / TicksPerMinute % 60); }
  int32_t Seconds() const { return static_cast<int32_t>(Ticks / TicksPerSecond % 60); }
  int32_t Milliseconds() const { return static_cast<int32_t>(Ticks / TicksPerMillisecond % 1000); }
  double TotalDays() const { return static_cast<double>(Ticks) / TicksPerDay; }
  double TotalHours() const { return static_cast<double>(Ticks) / TicksPerHour; }
  double TotalMinutes() const { return static_cast<double>(Ticks) / TicksPerMinute; }
  double TotalSeconds() const { return static_cast<double>(Ticks) / TicksPerSecond; }

  std::string ToString() const;                                    // "[-][d.]hh:mm:ss[.fffffff]"
  static std::optional<TimeSpan> TryParse(std::string_view text);  // the same, seconds may be left out; "7" is days

  friend auto operator<=>(const TimeSpan&, const TimeSpan&) = default;
  friend TimeSpan operator+(TimeSpan a, TimeSpan b);
  friend TimeSpan operator-(TimeSpan a, TimeSpan b);
  friend TimeSpan operator-(TimeSpan span) { return TimeSpan() - span; }

  int64_t Ticks = 0;
};

enum class DateTimeKind : int32_t { Unspecified, Utc, Local };
enum class DayOfWeek : int32_t { Sunday, Monday, Tuesday, Wednesday, Thursday, Friday, Saturday };

class DateTime {
 public:
  static constexpr int64_t MaxTicks = 3'155'378'975'999'999'999;
  static constexpr int64_t FileTimeOffset = 504'911'232'000'000'000;  // 1601-01-01
  static constexpr int64_t UnixOffset = 621'355'968'000'000'000;      // 1970-01-01

  constexpr DateTime() = default;
  explicit DateTime(int64_t ticks, DateTimeKind kind = DateTimeKind::Unspecified);
  DateTime(int32_t year, int32_t month, int32_t day, int32_t hour = 0, int32_t minute = 0, int32_t second = 0,
           DateTimeKind kind = DateTimeKind::Unspecified);
  static DateTime MinValue() { return DateTime(); }
  static DateTime MaxValue() { return DateTime(MaxTicks); }

  static DateTime UtcNow();  // the machine's clock, or a test's
  static DateTime Now() { return UtcNow().ToLocalTime(); }
  static void SetUtcNow(
      std::optional<DateTime> fixed);  // for tests and scripted runs; none gives the machine's clock back

  static DateTime FromFileTimeUtc(int64_t fileTime);
  int64_t ToFileTimeUtc() const;
  static DateTime FromUnixSeconds(int64_t seconds);  // UTC
  int64_t ToUnixSeconds() const;
  DateTime ToLocalTime() const;      // one of unspecified kind counts as UTC
  DateTime ToUniversalTime() const;  // one of unspecified kind counts as local

  // The general forms that content uses: "2024-03-07T10:00:00Z" with or without parts, zone and
  // fraction, and "03/07/2024 10:00:00" (month first). Without a zone the kind stays unspecified.
  static std::optional<DateTime> TryParse(std::string_view text);
  static DateTime Parse(std::string_view text);  // throws InvalidDataError

  int64_t Ticks() const { return _ticks; }
  DateTimeKind Kind() const { return _kind; }
  int32_t Year() const;
  int32_t Month() const;
  int32_t Day() const;
  int32_t Hour() const { return static_cast<int32_t>(_ticks / TimeSpan::TicksPerHour % 24); }
  int32_t Minute() const { return static_cast<int32_t>(_ticks / TimeSpan::TicksPerMinute % 60); }
  int32_t Second() const { return static_cast<int32_t>(_ticks / TimeSpan::TicksPerSecond % 60); }
  int32_t DayOfYear() const;
  DayOfWeek GetDayOfWeek() const { return static_cast<DayOfWeek>((_ticks / TimeSpan::TicksPerDay + 1) % 7); }
  TimeSpan TimeOfDay() const { return TimeSpan(_ticks % TimeSpan::TicksPerDay); }
  DateTime Date() const { return *this - TimeOfDay(); }

  DateTime AddDays(double days) const { return *this + TimeSpan::FromDays(days); }
  DateTime AddHours(double hours) const { return *this + TimeSpan::FromHours(hours); }
  DateTime AddMinutes(double minutes) const { return *this + TimeSpan::FromMinutes(minutes); }
  DateTime AddSeconds(double seconds) const { return *this + TimeSpan::FromSeconds(seconds); }
  DateTime AddMonths(int32_t months) const;

  // Patterns of letters (d dd ddd dddd M MM MMM MMMM yy yyyy H HH h hh m mm s ss f..fffffff t tt, 'text')
  // or one of the standard letters "o", "s", "u", "d", "g", "G".
  std::string ToString(std::string_view pattern = "G") const;

  friend bool operator==(const DateTime& a, const DateTime& b) { return a._ticks == b._ticks; }
  friend auto operator<=>(const DateTime& a, const DateTime& b) { return a._ticks <=> b._ticks; }
  friend DateTime operator+(DateTime date, TimeSpan span);
  friend DateTime operator-(DateTime date, TimeSpan span);
  friend TimeSpan operator-(DateTime a, DateTime b) { return TimeSpan(a._ticks - b._ticks); }

 private:
  int64_t _ticks = 0;
  DateTimeKind _kind = DateTimeKind::Unspecified;
};
