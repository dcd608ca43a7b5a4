/*
 * Checks the helpers that turn durations, dates, numbers and lists into text, together with the
 * rounding and skipping of times and the timer that logs a block. Most tests compare a call with a
 * fixed result, with tables where several forms of one value belong together. The number marks are
 * the one setting that reaches across tests, since grouping digits depends on the language set
 * last.
 */
#include <gmock/gmock.h>

#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "utility/serializable/json_helper.h"
#include "utility/values/date_time_extensions.h"
#include "utility/values/number_marks.h"
#include "utility/values/string_extensions.h"
#include "utility/values/time_span_extension.h"
#include "utility/work/perf_timer.h"

namespace {

TEST(TimeSpanExtension, WritesDurationsForPlayers) {
  const std::array<std::string, 6> words = {"hour", "hours", "minute", "minutes", "second", "seconds"};
  // The spaces belong to the words, which is why the localised results end in one. Of each pair,
  // the first is for exactly 1.
  const std::array<std::string, 8> shortWords = {"day ", "days ", "hr ", "hrs ", "min ", "mins ", "sec ", "secs "};
  struct Case {
    TimeSpan span;
    std::string_view pretty, hour, brief, translated, localised;
  };
  // The forms differ in what they leave out. The hour form names only the hours or only the
  // minutes, and falls back to digits below a minute. The brief and the localised forms drop
  // seconds once there are hours and minutes once there are days, so 2 days 59 minutes becomes
  // "2d". The translated form keeps the seconds but leaves out days: 1 day 3:00:04 is "3 hours 4
  // seconds". A negative span carries a sign in each part and has no form in words.
  for (const Case& wanted : {
           Case{TimeSpan(), "00:00", "00:00", "", "", ""},
           {TimeSpan::FromSeconds(0.5), "00:00", "00:00", "", "", ""},
           {TimeSpan(0, 0, 59), "00:59", "00:59", "59s", "59 seconds", "59secs "},
           {TimeSpan(0, 1, 15), "01:15", "1 minute", "1m15s", "1 minute 15 seconds", "1min 15secs "},
           {TimeSpan(1, 2, 3), "01:02:03", "1 hour", "1h2m", "1 hour 2 minutes 3 seconds", "1hr 2mins "},
           {TimeSpan(1, 0, 30), "01:00:30", "1 hour", "1h", "1 hour 30 seconds", "1hr "},
           {TimeSpan(2, 5, 0), "02:05:00", "2 hours", "2h5m", "2 hours 5 minutes", "2hrs 5mins "},
           {TimeSpan(1, 3, 0, 4), "1:03:00:04", "3 hours", "1d3h", "3 hours 4 seconds", "1day 3hrs "},
           {TimeSpan(2, 0, 59, 0), "2:00:59:00", "59 minutes", "2d", "59 minutes", "2days "},
           {-TimeSpan(0, 1, 30), "-01:-30", "-01:-30", "", "", ""},
       }) {
    SCOPED_TRACE(wanted.span.ToString());
    EXPECT_EQ(TimeSpanExtension::ToPrettyString(wanted.span), wanted.pretty);
    EXPECT_EQ(TimeSpanExtension::ToHourString(wanted.span), wanted.hour);
    EXPECT_EQ(TimeSpanExtension::ToHoursHrsMinsSecs(wanted.span), wanted.brief);
    EXPECT_EQ(TimeSpanExtension::ToHoursHrsMinsSecsTranslated(wanted.span, words), wanted.translated);
    EXPECT_EQ(TimeSpanExtension::ToDaysHoursHrsMinsSecsLocalised(wanted.span, shortWords), wanted.localised);
  }
}

DateTime At(int32_t day, int32_t hour, int32_t minute = 0) {
  return DateTime(2024, 3, day, hour, minute, 0, DateTimeKind::Local);
}

TEST(DateTimeExtensions, RoundsToWholeSpans) {
  const TimeSpan quarter(0, 15, 0);
  EXPECT_EQ(DateTimeExtensions::RoundDown(At(7, 10, 47), quarter), At(7, 10, 45));
  // The quarters around 10:47 are 10:45 and 11:00. A time already on a quarter stays put in both
  // directions, so rounding up doesn't add a whole span.
  EXPECT_EQ(DateTimeExtensions::RoundUp(At(7, 10, 47), quarter), At(7, 11));
  EXPECT_EQ(DateTimeExtensions::RoundDown(At(7, 10, 45), quarter), At(7, 10, 45));
  EXPECT_EQ(DateTimeExtensions::RoundUp(At(7, 10, 45), quarter), At(7, 10, 45));
  // A span of zero has no multiples to round to and leaves the time as it is.
  EXPECT_EQ(DateTimeExtensions::RoundUp(At(7, 10, 47), TimeSpan()), At(7, 10, 47));
  // Dates compare equal whatever their kind, so the kind needs a check of its own.
  EXPECT_EQ(DateTimeExtensions::RoundUp(At(7, 10), TimeSpan::FromDays(1)).Kind(), DateTimeKind::Local);
}

TEST(DateTimeExtensions, SkipsAPartOfTheDay) {
  // The part from 22 to 6 runs over midnight: 23:00 moves to 6:00 on the next day, 2:00 to 6:00 on
  // the same day. The start belongs to the part and the end doesn't, so 22:00 moves and 6:00
  // stays.
  const auto skipNight = [](DateTime time) { return DateTimeExtensions::SkipTimeOfDaySegment(time, 22, 6); };
  EXPECT_EQ(skipNight(At(7, 23)), At(8, 6));
  EXPECT_EQ(skipNight(At(7, 22)), At(8, 6));
  EXPECT_EQ(skipNight(At(7, 2)), At(7, 6));
  EXPECT_EQ(skipNight(At(7, 6)), At(7, 6));
  EXPECT_EQ(skipNight(At(7, 12)), At(7, 12));
  // Hours may be fractions: 13.5 is 13:30.
  EXPECT_EQ(DateTimeExtensions::SkipTimeOfDaySegment(At(7, 12, 15), 12, 13.5f), At(7, 13, 30));
  EXPECT_EQ(DateTimeExtensions::SkipTimeOfDaySegment(At(7, 13, 30), 12, 13.5f), At(7, 13, 30));
  EXPECT_EQ(DateTimeExtensions::SkipTimeOfDaySegment(At(7, 12), 12, 12), At(7, 12)) << "an empty part";
  // An hour of 24 or below 0 is an error and isn't wrapped round.
  EXPECT_THROW(DateTimeExtensions::SkipTimeOfDaySegment(At(7, 12), 24, 6), InvalidOperationError);
  EXPECT_THROW(DateTimeExtensions::SkipTimeOfDaySegment(At(7, 12), 22, -1), InvalidOperationError);
}

TEST(DateTimeExtensions, WritesDatesMonthFirst) {
  EXPECT_EQ(DateTimeExtensions::ConvertDateTimeToDDMMYY(DateTime(2024, 3, 7)), "3/7/24");
  // The year is its last two digits as a number, so 2005 gives 5 and not 05.
  EXPECT_EQ(DateTimeExtensions::ConvertDateTimeToDDMMYY(DateTime(2005, 1, 5)), "1/5/5");
  // 86,400 seconds are one day. Going back to UTC makes the result the same in every time zone.
  EXPECT_EQ(DateTimeExtensions::FromUnixEpochToLocal(86400).ToUniversalTime(), DateTime(1970, 1, 2));
}

TEST(StringExtensions, ChangesTexts) {
  using namespace StringExtensions;
  EXPECT_EQ(AddSpacesToSentence("HelloWorld"), "Hello World");
  // A space goes in only where a capital follows a small letter: the run ABC and words already
  // apart stay as they are, and letters outside ASCII count too.
  EXPECT_EQ(AddSpacesToSentence("Hello World ABCdog\u00C4h"), "Hello World ABCdog \u00C4h");
  EXPECT_EQ(AddSpacesToSentence(""), "");
  // The no-break space U+00A0 goes as well.
  EXPECT_EQ(RemoveWhitespace(" a\t b\u00A0\n"), "ab");
  EXPECT_EQ(FirstLetterToUpperCase("\u00E4hre"), "\u00C4hre");
  EXPECT_EQ(AddCommasToNumber(0), "0");
  EXPECT_EQ(AddCommasToNumber(999), "999");
  EXPECT_EQ(AddCommasToNumber(-1234567), "-1,234,567");
  EXPECT_TRUE(CaseInsensitiveContains("Old Dogs", "dog", StringComparison::OrdinalIgnoreCase));
  EXPECT_FALSE(CaseInsensitiveContains("Old Dogs", "dog", StringComparison::Ordinal));
}

TEST(NumberMarks, AreThoseOfThePlayersLanguage) {
  NumberMarks::SetLanguage(SystemLanguage::German);
  EXPECT_EQ(StringExtensions::AddCommasToNumber(-1234567), "-1.234.567");
  // Comma and point trade places. Replacing one after the other would turn both into the same
  // mark.
  EXPECT_EQ(NumberMarks::ForPlayer("x1,234.5"), "x1.234,5");
  // The setting outlives the test. Japanese leaves the comma for thousands, which the test of
  // StringExtensions expects, so the order of the tests doesn't matter.
  NumberMarks::SetLanguage(SystemLanguage::Japanese);
  EXPECT_EQ(NumberMarks::ForPlayer("x1,234.5"), "x1,234.5");
}

TEST(JsonHelper, WrapsAList) {
  using Numbers = std::vector<int32_t>;
  EXPECT_EQ(JsonHelper::ToJson(Numbers()), R"({"Items":[]})");
  EXPECT_EQ(JsonHelper::FromJson<int32_t>(R"({"Items":[]})"), Numbers());
  EXPECT_EQ(JsonHelper::FromJson<int32_t>(JsonHelper::ToJson(Numbers{1, 2})), (Numbers{1, 2}));
  // No list at all is told apart from an empty one: missing "Items" or blank text gives nullopt,
  // while text that isn't JSON throws.
  EXPECT_EQ(JsonHelper::FromJson<int32_t>("{}"), std::nullopt);
  EXPECT_EQ(JsonHelper::FromJson<int32_t>(" "), std::nullopt);
  EXPECT_THROW(JsonHelper::FromJson<int32_t>("<html>"), InvalidDataError);
}

TEST(PerfTimer, LogsWhatABlockTook) {
  // Must exist before the timer, which logs when it is destroyed at the end of the inner block.
  const LogRecorder log;
  {
    const PerfTimer timer("tables");
  }
  ASSERT_EQ(log.Lines().size(), 1u);
  EXPECT_THAT(log.Lines()[0].text, testing::MatchesRegex("<color=red>Profiled tables: [0-9]+.00ms</color>"));
}

}  // namespace
