/*
 * Calculates, parses and prints dates and durations, both counted in ticks of 100 nanoseconds,
 * dates from the start of the year 1. Text goes through a Scanner into plain numbers, which are
 * checked before they become ticks. Calendar fields aren't stored but worked out from the ticks
 * with std::chrono when asked for. TryParse answers bad text with an empty result, while Parse,
 * the constructors and the arithmetic throw.
 */
#include "engine/core/values/date_time.h"

#include <algorithm>
#include <array>
#include <atomic>
#include <charconv>
#include <chrono>
#include <cmath>
#include <ctime>
#include <utility>

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"

namespace {

constexpr std::array<std::string_view, 12> MonthNames = {"January",   "February", "March",    "April",
                                                         "May",       "June",     "July",     "August",
                                                         "September", "October",  "November", "December"};
constexpr std::array<std::string_view, 7> DayNames = {"Sunday",   "Monday", "Tuesday", "Wednesday",
                                                      "Thursday", "Friday", "Saturday"};

// Can't be mistaken for a date, whose ticks are never negative.
constexpr int64_t NotFixed = -1;
std::atomic<int64_t> FixedUtcNow = NotFixed;

// Sums and products arrive in 128 bits, as in 64 they could overflow before anyone had checked
// them.
std::optional<TimeSpan> Fitting(__int128 ticks) {
  if (ticks < INT64_MIN || ticks > INT64_MAX) return std::nullopt;
  return TimeSpan(static_cast<int64_t>(ticks));
}

TimeSpan Checked(__int128 ticks) {
  if (const auto span = Fitting(ticks)) return *span;
  throw OutOfRangeError("", "The duration is too long.");
}

__int128 SpanTicks(int64_t days, int64_t hours, int64_t minutes, int64_t seconds) {
  return static_cast<__int128>(days) * TimeSpan::TicksPerDay + static_cast<__int128>(hours) * TimeSpan::TicksPerHour +
         static_cast<__int128>(minutes) * TimeSpan::TicksPerMinute +
         static_cast<__int128>(seconds) * TimeSpan::TicksPerSecond;
}

TimeSpan FromUnits(double units, int64_t ticksPerUnit) {
  const double ticks = std::nearbyint(units * static_cast<double>(ticksPerUnit));
  // Written as a negation so that NaN is refused too. 2^63 is the first double beyond int64_t, so
  // whatever passes can be cast.
  if (!(std::abs(ticks) < 0x1p63)) throw OutOfRangeError("value", "The duration is too long.");
  return TimeSpan(static_cast<int64_t>(ticks));
}

using Calendar = std::chrono::year_month_day;
using DayCount = std::chrono::sys_days;
// Ticks count from the year 1 and std::chrono's days from 1970; this leads from one to the other.
constexpr std::chrono::days DaysBefore1970{DateTime::UnixOffset / TimeSpan::TicksPerDay};

Calendar CalendarOf(const DateTime& date) {
  return DayCount(std::chrono::days(date.Ticks() / TimeSpan::TicksPerDay) - DaysBefore1970);
}

struct Moment {
  int32_t year = 1, month = 1, day = 1, hour = 0, minute = 0, second = 0;
  int64_t fraction = 0;  // in ticks
};

// Empty for the 30th of February, the 25th hour and years beyond 1 to 9999.
std::optional<int64_t> TicksOf(const Moment& at) {
  const auto isIn = [](int32_t value, int32_t from, int32_t end) { return value >= from && value < end; };
  // These limits come before the conversion because std::chrono's month and day hold only small
  // numbers, and a large one could turn into a valid date. The 31st of April still passes here and
  // is caught by ok() below.
  if (!isIn(at.year, 1, 10'000) || !isIn(at.month, 1, 13) || !isIn(at.day, 1, 32)) return std::nullopt;
  if (!isIn(at.hour, 0, 24) || !isIn(at.minute, 0, 60) || !isIn(at.second, 0, 60)) return std::nullopt;
  const Calendar date{std::chrono::year(at.year), std::chrono::month(static_cast<unsigned>(at.month)),
                      std::chrono::day(static_cast<unsigned>(at.day))};
  if (!date.ok()) return std::nullopt;
  const int64_t days = (DayCount(date).time_since_epoch() + DaysBefore1970).count();
  return static_cast<int64_t>(SpanTicks(days, at.hour, at.minute, at.second)) + at.fraction;
}

// How far local clocks are ahead of UTC at a moment given in UTC.
int64_t LocalOffset(int64_t utcTicks) {
  const auto seconds = static_cast<std::time_t>((utcTicks - DateTime::UnixOffset) / TimeSpan::TicksPerSecond);
  std::tm local{};
  tzset();  // the device may have flown to another zone since the last time
  localtime_r(&seconds, &local);
  // Seconds east of UTC, daylight saving included: 7200 where clocks show +02:00.
  return local.tm_gmtoff * TimeSpan::TicksPerSecond;
}

// For shifts between zones: close to the year 1 or the end of 9999 they stop at the limit instead
// of throwing.
int64_t Clamped(int64_t ticks) { return std::clamp<int64_t>(ticks, 0, DateTime::MaxTicks); }

// Fills up but never cuts: 7 with two digits is "07", 2024 stays "2024". The number mustn't be
// negative, or the zeros would stand before its minus sign.
std::string Padded(int64_t number, std::size_t digits) {
  std::string text = ToText(number);
  if (text.size() < digits) text.insert(0, digits - text.size(), '0');
  return text;
}

// Takes a text apart from its beginning.
class Scanner {
 public:
  explicit Scanner(std::string_view text) : _rest(Trim(text)) {}

  bool IsAtEnd() const { return _rest.empty(); }
  bool Take(char letter) {
    const bool isThere = _rest.starts_with(letter);
    // The bool counts as one letter or none.
    _rest.remove_prefix(isThere);
    return isThere;
  }
  bool TakeWord(std::string_view word) {
    const bool isThere = EqualsIgnoreCase(_rest.substr(0, word.size()), word);
    if (isThere) _rest.remove_prefix(word.size());
    return isThere;
  }
  void SkipSpaces() { _rest = Trim(_rest); }

  // Too many digits are a failure and not cut off, and a failure takes nothing from the text.
  // Callers ask for eight digits at most, which an int32_t can hold.
  bool TakeNumber(int32_t& number, std::size_t leastDigits, std::size_t mostDigits) {
    const std::size_t digits = std::min(_rest.find_first_not_of("0123456789"), _rest.size());
    if (digits < leastDigits || digits > mostDigits) return false;
    std::from_chars(_rest.data(), _rest.data() + digits, number);
    _rest.remove_prefix(digits);
    return true;
  }

  // What stands behind a decimal point, in ticks; more than seven digits are cut off.
  bool TakeFraction(int64_t& ticks) {
    const std::size_t digits = std::min(_rest.find_first_not_of("0123456789"), _rest.size());
    std::string used(_rest.substr(0, std::min<std::size_t>(digits, 7)));
    // Filled up on the right, so that ".5" becomes 5000000 ticks, half a second.
    used.resize(7, '0');
    // There are exactly seven digits now, so the result can't be empty.
    ticks = *ParseInt64(used);
    _rest.remove_prefix(digits);
    return digits > 0;
  }

 private:
  std::string_view _rest;
};

// "2024-03-07" or "03/07/2024".
bool TakeDate(Scanner& scanner, Moment& at) {
  // When four digits aren't there, nothing has been taken, and the month can be read from the same
  // place.
  if (scanner.TakeNumber(at.year, 4, 4))
    return scanner.Take('-') && scanner.TakeNumber(at.month, 1, 2) && scanner.Take('-') &&
           scanner.TakeNumber(at.day, 1, 2);
  return scanner.TakeNumber(at.month, 1, 2) && scanner.Take('/') && scanner.TakeNumber(at.day, 1, 2) &&
         scanner.Take('/') && scanner.TakeNumber(at.year, 4, 4);
}

// "10:00", "10:00:30.5", "3:00 PM".
bool TakeTime(Scanner& scanner, Moment& at) {
  if (!scanner.TakeNumber(at.hour, 1, 2) || !scanner.Take(':') || !scanner.TakeNumber(at.minute, 1, 2)) return false;
  if (scanner.Take(':')) {
    if (!scanner.TakeNumber(at.second, 1, 2)) return false;
    if (scanner.Take('.') && !scanner.TakeFraction(at.fraction)) return false;
  }
  scanner.SkipSpaces();
  const bool isMorning = scanner.TakeWord("AM");
  // Without AM or PM the hour stays as it was read; TicksOf checks its range later.
  if (!isMorning && !scanner.TakeWord("PM")) return true;
  if (at.hour < 1 || at.hour > 12) return false;
  // 12 AM becomes 0, 12 PM stays 12 and 3 PM becomes 15.
  at.hour = at.hour % 12 + (isMorning ? 0 : 12);
  return true;
}

// "Z", "+02:00", "-0530"; empty when it is bad.
std::optional<int64_t> TakeZone(Scanner& scanner) {
  if (scanner.Take('Z') || scanner.TakeWord("GMT") || scanner.TakeWord("UTC")) return 0;
  const bool isBehind = scanner.Take('-');
  int32_t hours = 0, minutes = 0;
  if ((!isBehind && !scanner.Take('+')) || !scanner.TakeNumber(hours, 1, 4)) return std::nullopt;
  if (scanner.Take(':')) {
    if (!scanner.TakeNumber(minutes, 1, 2)) return std::nullopt;
  } else if (hours >= 100) {
    // "0530" was read as the number 530: the remainder 30 is the minutes, the quotient 5 the
    // hours.
    minutes = hours % 100;
    hours /= 100;
  }
  if (hours > 14 || minutes > 59) return std::nullopt;
  return (hours * TimeSpan::TicksPerHour + minutes * TimeSpan::TicksPerMinute) * (isBehind ? -1 : 1);
}

std::string ZoneText(const DateTime& date) {
  if (date.Kind() == DateTimeKind::Utc) return "Z";
  if (date.Kind() == DateTimeKind::Unspecified) return "";
  // The distance to the same moment in UTC is the zone's offset: -330 minutes are written as
  // "-05:30".
  const int64_t minutes = (date.Ticks() - date.ToUniversalTime().Ticks()) / TimeSpan::TicksPerMinute;
  return (minutes < 0 ? "-" : "+") + Padded(std::abs(minutes) / 60, 2) + ":" + Padded(std::abs(minutes) % 60, 2);
}

// A pattern of one letter may be the name of a whole one. So "d" alone gives the full date, while
// within a longer pattern it is the day.
std::string_view StandardPattern(std::string_view pattern) {
  constexpr std::pair<std::string_view, std::string_view> standard[] = {
      {"d", "MM/dd/yyyy"},          {"g", "MM/dd/yyyy HH:mm"},       {"G", "MM/dd/yyyy HH:mm:ss"},
      {"s", "yyyy-MM-ddTHH:mm:ss"}, {"u", "yyyy-MM-dd HH:mm:ss'Z'"}, {"o", "yyyy-MM-ddTHH:mm:ss.fffffffK"}};
  for (const auto& [name, meaning] : standard)
    if (pattern == name) return meaning;
  return pattern;
}

// One letter of a pattern, as often as it stands there: "MMM" is Mar.
std::string PatternPart(const DateTime& date, char letter, std::size_t count) {
  // Three letters give the short name, "Mar", and four or more the whole, "March".
  const auto named = [&](std::string_view name) { return std::string(count == 3 ? name.substr(0, 3) : name); };
  switch (letter) {
    case 'y':
      return count <= 2 ? Padded(date.Year() % 100, count) : Padded(date.Year(), count);
    case 'M':
      return count > 2 ? named(MonthNames[static_cast<std::size_t>(date.Month() - 1)]) : Padded(date.Month(), count);
    case 'd':
      return count > 2 ? named(DayNames[static_cast<std::size_t>(date.GetDayOfWeek())]) : Padded(date.Day(), count);
    case 'H':
      return Padded(date.Hour(), count);
    case 'h':
      // Both 0 and 12 become 12, and 15 becomes 3.
      return Padded((date.Hour() + 11) % 12 + 1, count);
    case 'm':
      return Padded(date.Minute(), count);
    case 's':
      return Padded(date.Second(), count);
    case 'f':
      // Filled up to seven digits before it is cut, so that leading zeros count: 500 ticks are
      // "0000500", and "fff" shows "000". Nothing is rounded.
      return Padded(date.Ticks() % TimeSpan::TicksPerSecond, 7).substr(0, count);
    case 't':
      return std::string(date.Hour() < 12 ? "AM" : "PM").substr(0, count);
    case 'K':
      return ZoneText(date);
    default:
      // Characters without a meaning, such as "-", ":" and "T", stand for themselves.
      return std::string(count, letter);
  }
}

}  // namespace

TimeSpan::TimeSpan(int32_t days, int32_t hours, int32_t minutes, int32_t seconds)
    : TimeSpan(Checked(SpanTicks(days, hours, minutes, seconds))) {}

TimeSpan TimeSpan::FromDays(double days) { return FromUnits(days, TicksPerDay); }
TimeSpan TimeSpan::FromHours(double hours) { return FromUnits(hours, TicksPerHour); }
TimeSpan TimeSpan::FromMinutes(double minutes) { return FromUnits(minutes, TicksPerMinute); }
TimeSpan TimeSpan::FromSeconds(double seconds) { return FromUnits(seconds, TicksPerSecond); }

TimeSpan operator+(TimeSpan a, TimeSpan b) { return Checked(static_cast<__int128>(a.Ticks) + b.Ticks); }
TimeSpan operator-(TimeSpan a, TimeSpan b) { return Checked(static_cast<__int128>(a.Ticks) - b.Ticks); }

std::string TimeSpan::ToString() const {
  const auto part = [](int32_t number) { return Padded(std::abs(number), 2); };
  // The sign is written once, here; the parts below are printed without theirs.
  std::string text(Ticks < 0 ? "-" : "");
  if (Days()) text += ToText(std::abs(Days())) + ".";
  text += part(Hours()) + ":" + part(Minutes()) + ":" + part(Seconds());
  // The remainder has the sign of Ticks, hence the abs. Half a second is printed with all its
  // digits, as ".5000000".
  if (const int64_t fraction = std::abs(Ticks % TicksPerSecond)) text += "." + Padded(fraction, 7);
  return text;
}

// What follows the first number decides what it means: "3" is three days, "3.04:00" three days and
// four hours, "3:04" three hours and four minutes. Days alone are enough, but hours need their
// minutes.
std::optional<TimeSpan> TimeSpan::TryParse(std::string_view text) {
  Scanner scanner(text);
  const bool isNegative = scanner.Take('-');
  int32_t days = 0, hours = 0, minutes = 0, seconds = 0;
  int64_t fraction = 0;
  if (!scanner.TakeNumber(days, 1, 8)) return std::nullopt;
  const bool hasTime = !scanner.IsAtEnd();
  if (hasTime && !scanner.Take('.'))
    hours = std::exchange(days, 0);
  else if (hasTime && !scanner.TakeNumber(hours, 1, 2))
    return std::nullopt;
  if (hasTime && (!scanner.Take(':') || !scanner.TakeNumber(minutes, 1, 2))) return std::nullopt;
  if (scanner.Take(':') && !scanner.TakeNumber(seconds, 1, 2)) return std::nullopt;
  if (scanner.Take('.') && !scanner.TakeFraction(fraction)) return std::nullopt;
  if (!scanner.IsAtEnd() || hours > 23 || minutes > 59 || seconds > 59) return std::nullopt;
  // Eight digits of days can make more ticks than 64 bits hold, so the sum stays in 128 until
  // Fitting has judged it, after the sign is applied.
  const __int128 ticks = SpanTicks(days, hours, minutes, seconds) + fraction;
  return Fitting(isNegative ? -ticks : ticks);
}

DateTime::DateTime(int64_t ticks, DateTimeKind kind) : _ticks(ticks), _kind(kind) {
  if (ticks < 0 || ticks > MaxTicks) throw OutOfRangeError("ticks", "Dates reach from the year 1 to the year 9999.");
}

DateTime::DateTime(int32_t year, int32_t month, int32_t day, int32_t hour, int32_t minute, int32_t second,
                   DateTimeKind kind)
    : _kind(kind) {
  const auto ticks = TicksOf({year, month, day, hour, minute, second});
  if (!ticks) throw OutOfRangeError("", "There is no such date.");
  _ticks = *ticks;
}

DateTime DateTime::UtcNow() {
  // Read once into a local, so that a change by another thread can't come between the test and the
  // use.
  if (const int64_t fixed = FixedUtcNow; fixed != NotFixed) return DateTime(fixed, DateTimeKind::Utc);
  const auto since1970 = std::chrono::system_clock::now().time_since_epoch();
  return DateTime(std::chrono::duration_cast<std::chrono::nanoseconds>(since1970).count() / 100 + UnixOffset,
                  DateTimeKind::Utc);
}

void DateTime::SetUtcNow(std::optional<DateTime> fixed) { FixedUtcNow = fixed ? fixed->Ticks() : NotFixed; }

DateTime DateTime::FromFileTimeUtc(int64_t fileTime) {
  // The offset is taken from the limit, as adding it to an unchecked fileTime could overflow.
  if (fileTime < 0 || fileTime > MaxTicks - FileTimeOffset) throw OutOfRangeError("fileTime", "Not a valid file time.");
  return DateTime(fileTime + FileTimeOffset, DateTimeKind::Utc);
}

int64_t DateTime::ToFileTimeUtc() const {
  // A date of unspecified kind counts as UTC here, whereas ToUnixSeconds goes through
  // ToUniversalTime, which takes it for local.
  const int64_t ticks = _kind == DateTimeKind::Local ? ToUniversalTime()._ticks : _ticks;
  if (ticks < FileTimeOffset) throw OutOfRangeError("", "File times begin with the year 1601.");
  return ticks - FileTimeOffset;
}

DateTime DateTime::FromUnixSeconds(int64_t seconds) {
  // Limits in seconds, checked first, so that the multiplication below can't overflow.
  constexpr int64_t first = -UnixOffset / TimeSpan::TicksPerSecond,
                    last = (MaxTicks - UnixOffset) / TimeSpan::TicksPerSecond;
  if (seconds < first || seconds > last)
    throw OutOfRangeError("seconds", "Dates reach from the year 1 to the year 9999.");
  return DateTime(seconds * TimeSpan::TicksPerSecond + UnixOffset, DateTimeKind::Utc);
}

int64_t DateTime::ToUnixSeconds() const {
  // Each side is divided before the subtraction, while both are positive, which rounds down before
  // 1970 as well: half a second before it gives -1 and not 0.
  return ToUniversalTime()._ticks / TimeSpan::TicksPerSecond - UnixOffset / TimeSpan::TicksPerSecond;
}

DateTime DateTime::ToLocalTime() const {
  return _kind == DateTimeKind::Local ? *this : DateTime(Clamped(_ticks + LocalOffset(_ticks)), DateTimeKind::Local);
}

DateTime DateTime::ToUniversalTime() const {
  if (_kind == DateTimeKind::Utc) return *this;
  // LocalOffset wants a moment in UTC, which isn't known yet, so a first guess finds one close by
  // and the offset there is used. Say clocks go from +01:00 to +02:00 at 01:00 UTC: local 01:30
  // first looks up +02:00 and lands on 23:30, where +01:00 holds, and the result is 00:30.
  const int64_t nearby = _ticks - LocalOffset(_ticks);  // right but for the hours around a change of the clocks
  return DateTime(Clamped(_ticks - LocalOffset(nearby)), DateTimeKind::Utc);
}

std::optional<DateTime> DateTime::TryParse(std::string_view text) {
  Scanner scanner(text);
  Moment at;
  if (!TakeDate(scanner, at)) return std::nullopt;
  // The "T" may be missing: whatever follows the date has to be a time, with or without spaces
  // before it.
  const bool hasTime = scanner.Take('T') || !scanner.IsAtEnd();
  scanner.SkipSpaces();
  if (hasTime && !TakeTime(scanner, at)) return std::nullopt;
  const bool hasZone = !scanner.IsAtEnd();
  // No zone gives 0 and a bad one gives nothing, so the test below refuses only the bad one.
  const auto zone = hasZone ? TakeZone(scanner) : 0;
  const auto ticks = TicksOf(at);
  if (!zone || !ticks || !scanner.IsAtEnd()) return std::nullopt;
  // Clocks ahead of UTC show a later hour, so the offset is subtracted: 10:00+02:00 is 08:00 UTC.
  // Without a zone nothing is shifted and the kind stays unspecified.
  return DateTime(Clamped(*ticks - *zone), hasZone ? DateTimeKind::Utc : DateTimeKind::Unspecified);
}

DateTime DateTime::Parse(std::string_view text) {
  if (const auto date = TryParse(text)) return *date;
  throw InvalidDataError("Not a date: \"" + std::string(text) + "\"");
}

int32_t DateTime::Year() const { return static_cast<int>(CalendarOf(*this).year()); }
int32_t DateTime::Month() const { return static_cast<int32_t>(static_cast<unsigned>(CalendarOf(*this).month())); }
int32_t DateTime::Day() const { return static_cast<int32_t>(static_cast<unsigned>(CalendarOf(*this).day())); }
int32_t DateTime::DayOfYear() const {
  // Whole days since the first of January, plus one: the first of February has 31 days before it
  // and is day 32.
  return static_cast<int32_t>((_ticks - DateTime(Year(), 1, 1)._ticks) / TimeSpan::TicksPerDay) + 1;
}

DateTime DateTime::AddMonths(int32_t months) const {
  // 120,000 months are ten thousand years, more than the calendar has, and the limit keeps the sum
  // within the years std::chrono can hold. Widened first, because the lowest int32_t has no
  // positive counterpart.
  if (std::abs(static_cast<int64_t>(months)) > 120'000) throw OutOfRangeError("months");
  const Calendar date = CalendarOf(*this);
  const auto month = date.year() / date.month() + std::chrono::months(months);
  const Calendar last = month / std::chrono::last;
  // A day that the new month lacks becomes its last: the 31st of January and one month give the
  // 28th or 29th of February.
  const Calendar moved = month / std::min(date.day(), last.day());
  // The constructor refuses years out of range. The time of day is added afterwards as ticks,
  // which keeps fractions of a second.
  return DateTime(static_cast<int>(moved.year()), static_cast<int32_t>(static_cast<unsigned>(moved.month())),
                  static_cast<int32_t>(static_cast<unsigned>(moved.day())), 0, 0, 0, _kind) +
         TimeOfDay();
}

std::string DateTime::ToString(std::string_view pattern) const {
  pattern = StandardPattern(pattern);
  std::string text;
  while (!pattern.empty()) {
    const char letter = pattern[0];
    if (letter == '\'') {
      // Quoted text is copied as it stands; without a closing quote it reaches to the end of the
      // pattern.
      const std::size_t end = std::min(pattern.find('\'', 1), pattern.size());
      text += pattern.substr(1, end - 1);
      pattern.remove_prefix(std::min(end + 1, pattern.size()));
      continue;
    }
    // A run of one letter forms a part, so "yyyy-MM" is taken as "yyyy", "-" and "MM".
    const std::size_t count = std::min(pattern.find_first_not_of(letter), pattern.size());
    text += PatternPart(*this, letter, count);
    pattern.remove_prefix(count);
  }
  return text;
}

// Adding as TimeSpan catches an overflow of 64 bits, and the constructor then catches what lies
// outside the calendar. The kind is kept.
DateTime operator+(DateTime date, TimeSpan span) { return DateTime((TimeSpan(date._ticks) + span).Ticks, date._kind); }
DateTime operator-(DateTime date, TimeSpan span) { return DateTime((TimeSpan(date._ticks) - span).Ticks, date._kind); }
