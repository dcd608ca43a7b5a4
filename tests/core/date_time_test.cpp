/*
 * Checks time spans and dates that are counted in ticks of 100 nanoseconds: their parts,
 * arithmetic, calendar, text forms and refusal to leave their range. Local time is tested by
 * setting TZ, which the whole process shares, so a fixture saves the old value and puts it back.
 * The clock behind UtcNow is shared as well and can be set to a fixed date, which has to be undone
 * after use.
 */
#include "engine/core/values/date_time.h"

#include <gmock/gmock.h>

#include <cstdlib>
#include <limits>

#include "engine/core/log/errors.h"

namespace {

constexpr auto Utc = DateTimeKind::Utc;

TEST(TimeSpan, HasSignedParts) {
  // Every part carries the sign of the whole, so the hours don't count forward from a day before.
  const TimeSpan span = -TimeSpan(1, 2, 3, 4);
  EXPECT_EQ(span.Days(), -1);
  EXPECT_EQ(span.Hours(), -2);
  EXPECT_EQ(span.Minutes(), -3);
  EXPECT_EQ(span.Seconds(), -4);
  EXPECT_DOUBLE_EQ(TimeSpan(0, 90, 0).TotalHours(), 1.5);
  // 0.1 has no exact binary form, yet exactly six minutes are due.
  EXPECT_EQ(TimeSpan::FromHours(0.1), TimeSpan(0, 6, 0));
}

TEST(TimeSpan, IsReadAsItIsWritten) {
  for (const char* text :
       {"00:00:00", "-1.02:03:04", "00:00:00.5000000", "23:59:59.9999999", "10675199.02:48:05.4775807"})
    EXPECT_EQ(TimeSpan::TryParse(text).value_or(TimeSpan()).ToString(), text);
  // Two numbers are hours and minutes, while a single number means days.
  EXPECT_EQ(TimeSpan::TryParse(" 1:30 "), TimeSpan(1, 30, 0));
  EXPECT_EQ(TimeSpan::TryParse("7"), TimeSpan::FromDays(7));
  // Days need hours and minutes behind them, hours end at 23 and minutes at 59.
  for (const char* text : {"", "1.5", "24:00", "1:60", "1:2:3x", "99999999.00:00:00", "1:", "--1:00"})
    EXPECT_FALSE(TimeSpan::TryParse(text)) << text;
}

TEST(TimeSpan, NeverWrapsAround) {
  EXPECT_THROW(TimeSpan::MaxValue() + TimeSpan(1), OutOfRangeError);
  EXPECT_THROW(TimeSpan::MinValue() - TimeSpan(1), OutOfRangeError);
  // The range reaches one tick further below zero than above it, so MinValue has no positive
  // counterpart.
  EXPECT_THROW(-TimeSpan::MinValue(), OutOfRangeError);
  // The days fit an int, but as ticks they come to about 1.9e21, far beyond 64 bits.
  EXPECT_THROW(TimeSpan(2147483647, 0, 0, 0), OutOfRangeError);
  EXPECT_THROW(TimeSpan::FromDays(1e300), OutOfRangeError);
  // NaN compares false with everything, so a check that only asks for too large or too small would
  // let it through.
  EXPECT_THROW(TimeSpan::FromSeconds(std::numeric_limits<double>::quiet_NaN()), OutOfRangeError);
}

TEST(DateTime, KnowsTheCalendar) {
  EXPECT_EQ(DateTime(2024, 3, 1) - DateTime(2024, 2, 28), TimeSpan::FromDays(2));
  // A second has 10,000,000 ticks, so the last one begins 9,999,999 ticks before the end.
  EXPECT_EQ(DateTime(9999, 12, 31, 23, 59, 59).Ticks(), DateTime::MaxTicks - 9'999'999);
  const DateTime date(2000, 12, 31, 13, 5, 9);
  EXPECT_EQ(date.Year(), 2000);
  EXPECT_EQ(date.Month(), 12);
  EXPECT_EQ(date.Day(), 31);
  EXPECT_EQ(date.DayOfYear(), 366);
  EXPECT_EQ(date.GetDayOfWeek(), DayOfWeek::Sunday);
  EXPECT_EQ(date.Date(), DateTime(2000, 12, 31));
  // The 31st doesn't exist in February, so the day is drawn back to the month's last and the hour
  // is kept.
  EXPECT_EQ(DateTime(2024, 1, 31, 8).AddMonths(1), DateTime(2024, 2, 29, 8));
  EXPECT_EQ(DateTime(2024, 1, 31).AddMonths(-11), DateTime(2023, 2, 28));

  EXPECT_THROW(DateTime(2023, 2, 29), OutOfRangeError);
  // 1900 divides by 100 but not by 400 and is no leap year, whereas 2000 above has 366 days.
  EXPECT_THROW(DateTime(1900, 2, 29), OutOfRangeError);
  EXPECT_THROW(DateTime(0, 1, 1), OutOfRangeError);
  EXPECT_THROW(DateTime(2023, 1, 1, 24), OutOfRangeError);
  EXPECT_THROW(DateTime::MaxValue() + TimeSpan(1), OutOfRangeError);
  EXPECT_THROW(DateTime::MinValue() - TimeSpan(1), OutOfRangeError);
  EXPECT_THROW(DateTime::MaxValue().AddMonths(1), OutOfRangeError);
}

TEST(DateTime, CountsFromOtherStarts) {
  // File times count ticks from the start of 1601, and one day is 864,000,000,000 of them.
  EXPECT_EQ(DateTime(1601, 1, 2).ToFileTimeUtc(), 864'000'000'000);
  EXPECT_EQ(DateTime::MaxValue().ToFileTimeUtc(), 2'650'467'743'999'999'999);
  EXPECT_EQ(DateTime::FromFileTimeUtc(2'650'467'743'999'999'999), DateTime::MaxValue());
  EXPECT_EQ(DateTime::FromFileTimeUtc(0).Kind(), Utc);
  EXPECT_THROW(DateTime::FromFileTimeUtc(-1), OutOfRangeError);
  EXPECT_THROW(DateTime::FromFileTimeUtc(2'650'467'744'000'000'000), OutOfRangeError);
  EXPECT_THROW(DateTime(1600, 12, 31).ToFileTimeUtc(), OutOfRangeError);

  EXPECT_EQ(DateTime::FromUnixSeconds(1'709'805'600), DateTime(2024, 3, 7, 10, 0, 0));
  EXPECT_EQ(DateTime(1969, 12, 31, 23, 59, 59, Utc).ToUnixSeconds(), -1);
  EXPECT_THROW(DateTime::FromUnixSeconds(INT64_MAX), OutOfRangeError);
}

class LocalTimeTest : public testing::Test {
 protected:
  // One hour ahead of UTC, two in summer, changing on the last Sundays of March and October. The
  // member _before is filled before this body runs, so it holds the value from outside.
  LocalTimeTest() { Use("CET-1CEST,M3.5.0,M10.5.0/3"); }
  ~LocalTimeTest() override { _before.empty() ? Use(nullptr) : Use(_before.c_str()); }

  static void Use(const char* zone) { zone ? setenv("TZ", zone, 1) : unsetenv("TZ"); }

 private:
  std::string _before = std::getenv("TZ") ? std::getenv("TZ") : "";
};

TEST_F(LocalTimeTest, FollowsTheClocksThroughTheYear) {
  // On 31 March the clock jumps from 1:59:59 to 3:00. On 27 October 2:30 comes twice, at 0:30 and
  // 1:30 UTC, and the way back must pick the later one, in winter time.
  const std::pair<DateTime, DateTime> cases[] = {
      {DateTime(2024, 1, 15, 12, 0, 0, Utc), DateTime(2024, 1, 15, 13)},
      {DateTime(2024, 7, 15, 12, 0, 0, Utc), DateTime(2024, 7, 15, 14)},
      {DateTime(2024, 3, 31, 0, 59, 59, Utc), DateTime(2024, 3, 31, 1, 59, 59)},
      {DateTime(2024, 3, 31, 1, 0, 0, Utc), DateTime(2024, 3, 31, 3)},
      {DateTime(2024, 10, 27, 1, 30, 0, Utc), DateTime(2024, 10, 27, 2, 30)},
  };
  for (const auto& [utc, local] : cases) {
    EXPECT_EQ(utc.ToLocalTime(), local);
    EXPECT_EQ(local.ToUniversalTime(), utc) << "of unspecified kind: counts as local";
    // A local date knows its kind, so it still stands for the same moment.
    EXPECT_EQ(utc.ToLocalTime().ToFileTimeUtc(), utc.ToFileTimeUtc());
  }
  EXPECT_EQ(DateTime(2024, 7, 15, 12, 0, 0, Utc).ToLocalTime().ToString("o"), "2024-07-15T14:00:00.0000000+02:00");
  // Adding the hour would pass the last date, so the result stops at the edge instead of throwing.
  EXPECT_EQ(DateTime::MaxValue().ToLocalTime(), DateTime::MaxValue()) << "never leaves the range";
  EXPECT_EQ(DateTime::MinValue().ToUniversalTime(), DateTime::MinValue());
}

TEST_F(LocalTimeTest, FollowsADeviceThatFliesToAnotherZone) {
  const DateTime utc(2024, 1, 15, 12, 0, 0, Utc);
  EXPECT_EQ(utc.ToLocalTime(), DateTime(2024, 1, 15, 13));
  // The zone changes while the program runs, so none may be remembered from the first call: 12:00
  // UTC is now 21:00.
  Use("JST-9");
  EXPECT_EQ(utc.ToLocalTime(), DateTime(2024, 1, 15, 21));
  EXPECT_EQ(DateTime(2024, 1, 15, 21).ToUniversalTime(), utc);
}

TEST(DateTime, ReadsTheTextsOfContent) {
  // Offsets are taken off: 22:00 at -05:30 is 3:30 on the next day. Of ten digits of a fraction
  // seven are kept and the rest cut, not rounded. Kinds don't count in the comparison, so a text
  // with Z equals a date without one.
  const std::pair<const char*, DateTime> cases[] = {
      {"2024-03-07", DateTime(2024, 3, 7)},
      {"0001-01-01", DateTime::MinValue()},
      {"2024-03-07T10:00:00", DateTime(2024, 3, 7, 10)},
      {" 2024-03-07 10:05 ", DateTime(2024, 3, 7, 10, 5)},
      {"2024-03-07T10:00:00.1234567899Z", DateTime(DateTime(2024, 3, 7, 10).Ticks() + 1'234'567)},
      {"2024-03-07T10:00:00+02:00", DateTime(2024, 3, 7, 8)},
      {"2024-03-07T22:00:00-0530", DateTime(2024, 3, 8, 3, 30)},
      {"03/07/2024 10:00:00", DateTime(2024, 3, 7, 10)},
      {"3/7/2024 12:15 AM", DateTime(2024, 3, 7, 0, 15)},
      {"3/7/2024 1:15:30 pm", DateTime(2024, 3, 7, 13, 15, 30)},
  };
  for (const auto& [text, date] : cases) EXPECT_EQ(DateTime::TryParse(text), date) << text;
  EXPECT_EQ(DateTime::Parse("2024-03-07T10:00Z").Kind(), Utc);
  EXPECT_EQ(DateTime::Parse("2024-03-07T10:00").Kind(), DateTimeKind::Unspecified);

  // Among the refused are days the calendar lacks, mixed separators, years of two or five digits,
  // and 13:00 together with PM.
  for (const char* text :
       {"", "today", "10:00", "2024-13-01", "2024-02-30", "2024-03-07T", "2024-03-07T25:00", "2024-03-07 13:00 PM",
        "2024-03-07x", "2024-03/07", "3/7/24", "2024-03-07T10:00+99:00", "99999-01-01", "2024-03-07 10:00:00."})
    EXPECT_FALSE(DateTime::TryParse(text)) << text;
  EXPECT_THROW(DateTime::Parse("soon"), InvalidDataError);
}

TEST(DateTime, FollowsPatterns) {
  // 1,230,000 ticks are 0.123 seconds, which the patterns "o" and "fff" show. Midnight is 12 under
  // h and 00 under HH, and the quoted 'h' stands for itself.
  const DateTime date = DateTime(2024, 3, 7, 0, 5, 9, Utc) + TimeSpan(1'230'000);
  const std::pair<const char*, const char*> cases[] = {
      {"G", "03/07/2024 00:05:09"},
      {"g", "03/07/2024 00:05"},
      {"d", "03/07/2024"},
      {"s", "2024-03-07T00:05:09"},
      {"u", "2024-03-07 00:05:09Z"},
      {"o", "2024-03-07T00:05:09.1230000Z"},
      {"dddd, d MMMM yyyy", "Thursday, 7 March 2024"},
      {"ddd MMM dd yy h:m tt", "Thu Mar 07 24 12:5 AM"},
      {"HH'h'mm ss.fff", "00h05 09.123"},
  };
  for (const auto& [pattern, text] : cases) EXPECT_EQ(date.ToString(pattern), text) << pattern;
}

TEST(DateTime, StandsStillForTests) {
  DateTime::SetUtcNow(DateTime(2024, 3, 7));
  EXPECT_EQ(DateTime::UtcNow(), DateTime(2024, 3, 7));
  EXPECT_EQ(DateTime::UtcNow().Kind(), Utc);
  // Lets the real clock run again. Otherwise later tests in the same program would still see March
  // 2024.
  DateTime::SetUtcNow({});
  // Two seconds of leeway, because the two clocks are read one after the other.
  EXPECT_NEAR(static_cast<double>(DateTime::UtcNow().ToUnixSeconds()), static_cast<double>(std::time(nullptr)), 2);
}

}  // namespace
