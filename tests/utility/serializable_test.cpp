/*
 * Checks the stored JSON forms of the dictionaries and of the date wrapper by reading text in,
 * comparing values and writing text out. A dictionary is an ordered list of K and V pairs, so one
 * key can stand in it twice, and lookups take the first. A date is stored as one count of
 * 100-nanosecond ticks since the start of 1601 in UTC, apart from the DateTime it answers with in
 * memory. Several tests turn on where these two differ.
 */
#include <gmock/gmock.h>

#include <cstdlib>
#include <ctime>

#include "engine/core/data/json.h"
#include "engine/core/log/log.h"
#include "utility/serializable/serializable_date_time.h"
#include "utility/serializable/serializable_dictionary.h"

namespace {

using testing::ElementsAre;
using testing::Field;

// One day after the zero of the stored count: 86,400 seconds of 10,000,000 ticks each make the
// 864000000000 expected below.
const DateTime Second(1601, 1, 2, 0, 0, 0, DateTimeKind::Utc);

SerializableDateTime Stored(std::string_view text) {
  SerializableDateTime date;
  ReadJson(text, date);
  return date;
}

TEST(SerializableDictionary, FindsTheFirstOfTwoWithOneKey) {
  SerializableIntDictionary numbers;
  numbers.SetValue("a", 1);
  numbers.SetValue("a", 5);
  // SetValue overwrites the first pair with the key, while AddKeyValue appends without looking for
  // one, which is how a second "a" gets in.
  numbers.AddKeyValue("a", 2);
  EXPECT_EQ(WriteJson(numbers), R"({"_dict":[{"K":"a","V":5},{"K":"a","V":2}]})");
  EXPECT_EQ(numbers.GetValue("a"), 5);
  // Only the first pair goes, so the 2 behind it comes to light. Removing the absent "b" changes
  // nothing.
  numbers.RemoveKey("a");
  numbers.RemoveKey("b");
  EXPECT_EQ(numbers.GetValue("a"), 2);
  EXPECT_EQ(numbers.GetValue("b"), 0);
  EXPECT_EQ(numbers.GetItem(0), "a");
  EXPECT_THROW(numbers.GetItem(1), OutOfRangeError);
  EXPECT_EQ(SerializableStringDictionary().GetValue("b"), std::nullopt);
}

TEST(SerializableDictionary, SharesItsPairsWithACopyButNotWithAClone) {
  SerializableStringDictionary avatar(std::map<std::string, std::string>{{"HAT", "CAP"}, {"EYES", "BLUE"}});
  // A copy has its own list, but the pairs in it are the same objects. HAT changed through the
  // copy therefore shows in avatar, while SHOES joins only the copy's list and avatar still counts
  // 2.
  SerializableStringDictionary copy(avatar), clone = avatar.Clone();
  copy.SetValue("HAT", "CROWN");
  copy.SetValue("SHOES", "BOOTS");
  clone.SetValue("HAT", "NONE");
  EXPECT_EQ(avatar.GetValue("HAT"), "CROWN");
  EXPECT_EQ(avatar.Count(), 2);
  EXPECT_THAT(clone, ElementsAre(SerializableKeyStringPair{"EYES", "BLUE"}, SerializableKeyStringPair{"HAT", "NONE"}));
}

TEST(SerializableDictionary, ReadsOverWhatItHolds) {
  SerializableStringDictionary texts;
  for (const char* key : {"a", "b", "c"}) texts.SetValue(key, key);
  // Text without "_dict" leaves the pairs alone. Text with it replaces them all, dropping null
  // entries and reading a missing V as an empty string.
  texts.LoadJson("{}");
  EXPECT_EQ(texts.Count(), 3);
  EXPECT_THROW(texts.LoadJson("<html>"), InvalidDataError);
  texts.LoadJson(R"({"_dict":[{"K":"x","V":"y"},null,{"K":"z"}]})");
  EXPECT_THAT(texts, ElementsAre(SerializableKeyStringPair{"x", "y"}, SerializableKeyStringPair{"z", ""}));
  EXPECT_EQ(texts.begin()->ToString(), "K:x,V:y");
  // The pairs can't be changed during a walk over them, so gather the keys first and remove them
  // afterwards.
  EXPECT_THROW(for (const auto& pair : texts) texts.RemoveKey(pair.K), InvalidOperationError);
}

TEST(SerializableDateTime, IsStoredToTheLastDigit) {
  EXPECT_EQ(WriteJson(SerializableDateTime(Second)), R"({"_iDT":864000000000})");
  // This number is above 2^53, where a double can no longer hold every integer, so a detour
  // through floating point would change the last digits.
  const std::string text = R"({"_iDT":133543210987654321})";
  const SerializableDateTime date = Stored(text);
  EXPECT_EQ(date.DateTime().Kind(), DateTimeKind::Utc);
  EXPECT_EQ(date, DateTime::FromFileTimeUtc(133'543'210'987'654'321));
  EXPECT_EQ(WriteJson(SerializableDateTime(date.DateTime())), text);
  EXPECT_EQ(Stored(R"({"InternalDateTime":864000000000})"), Second) << "its old name";
  EXPECT_EQ(date + TimeSpan(5), date.DateTime() + TimeSpan(5));
}

TEST(SerializableDateTime, HoldsItsOwnWithinTheLimits) {
  const SerializableDateTime zero = Stored(R"({"_iDT":0})");
  EXPECT_TRUE(zero.IsZero());
  EXPECT_EQ(zero, DateTime(1601, 1, 1));

  // The count fits into 64 bits but lies beyond the last tick of DateTime, so it is cut to the
  // maximum, and that is also what gets written.
  const SerializableDateTime late = Stored(R"({"_iDT":9000000000000000000})");
  EXPECT_EQ(late, DateTime::MaxValue());
  EXPECT_EQ(WriteJson(late), R"({"_iDT":2650467743999999999})");

  SerializableDateTime date = Second;
  // A day before 1601 would need a negative count. The refused assignment leaves the earlier value
  // in place.
  EXPECT_THROW(date = DateTime(1600, 12, 31), OutOfRangeError);
  EXPECT_EQ(WriteJson(date), R"({"_iDT":864000000000})");

  const LogRecorder log;
  // The assignment happens before the read, so the read starts from Second. The bad number is
  // turned down when the date is used, again at each comparison, hence two comparisons and four
  // lines.
  ReadJson(R"({"_iDT":-1})", date = Second);
  EXPECT_EQ(date, Second) << "as before the read";
  EXPECT_EQ(date, Second);
  ASSERT_EQ(log.Lines().size(), 4u) << "two for each try";
  EXPECT_TRUE(log.Contains(LogLevel::Plain, "Error trying to convert -1 to a DateTime:\n"));
  EXPECT_EQ(log.Lines().back().text, "-1\n2650467743999999999");
}

TEST(SerializableDateTime, ComesBackFromTheFileWhereItWasOnlySetToTheEarliest) {
  SerializableDateTime date = Second;
  // Assigning the minimum changes the date in memory but not the stored count, so Second comes
  // back from the text. Constructing from the minimum gives a count of zero instead.
  date = DateTime::MinValue();
  EXPECT_EQ(date, DateTime::MinValue());
  EXPECT_EQ(Stored(WriteJson(date)), Second);
  EXPECT_TRUE(SerializableDateTime(DateTime::MinValue()).IsZero()) << "made anew";

  date = Second;
  // Here it is the other way round: the count becomes 0 while the date in memory stays Second
  // until it is written and read again.
  date.SetZero();
  EXPECT_TRUE(date.IsZero());
  EXPECT_EQ(date, Second);
  EXPECT_EQ(date.ToString(), "SerializableDateTime(" + Second.ToString() + ")");
  EXPECT_EQ(Stored(WriteJson(date)), DateTime(1601, 1, 1));
}

TEST(SerializableDateTime, StoresLocalTimesAsUtc) {
  const char* const zone = std::getenv("TZ");
  // Copied because setenv may invalidate the pointer that getenv gave.
  const std::string before = zone ? zone : "";
  // POSIX counts the offset westwards, so "UTC-3" is three hours ahead of UTC and 03:00 local time
  // is midnight UTC.
  setenv("TZ", "UTC-3", 1);
  EXPECT_EQ(WriteJson(SerializableDateTime(DateTime(1601, 1, 2, 3, 0, 0, DateTimeKind::Local))),
            R"({"_iDT":864000000000})");
  zone ? setenv("TZ", before.c_str(), 1) : unsetenv("TZ");
}

}  // namespace
