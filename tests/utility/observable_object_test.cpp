/*
 * Shows when a single observable value tells OnValueUpdated of a change and when it keeps quiet.
 * The tests write through assignment, += or JSON and compare the old and new values that a Heard
 * recorded. Special cases are equality for floats, texts that may be missing, and a listener that
 * throws.
 */
#include "utility/observable/observable_object.h"

#include <gmock/gmock.h>

#include <cmath>
#include <limits>
#include <stdexcept>

#include "engine/core/data/json.h"
#include "engine/core/log/log.h"
#include "tests/utility/heard.h"

namespace {

using testing::ElementsAre;
using testing::FieldsAre;
using testing::IsEmpty;

TEST(ObservableObject, TellsEachRealChangeOnceItIsMade) {
  ObservableInt level = 3;
  int32_t seen = 0;
  Heard changes(level.OnValueUpdated);
  // This listener reads level itself instead of its arguments, which proves that the new value is
  // stored before anyone is told.
  level.OnValueUpdated.Add(changes, [&](int32_t, int32_t) { seen = level; });

  level = 3;
  EXPECT_THAT(changes.calls, IsEmpty());
  level = 4;
  EXPECT_EQ(seen, 4);
  level += 5;
  level -= 2;
  EXPECT_THAT(changes.calls, ElementsAre(FieldsAre(3, 4), FieldsAre(4, 9), FieldsAre(9, 7)));

  ObservableInt other;
  other = level;
  EXPECT_EQ(other, 7);

  level = std::numeric_limits<int32_t>::max();
  // The sum wraps round to the least value. Plain signed overflow is undefined in C++, so the
  // addition must not rely on it.
  level += 1;
  EXPECT_EQ(level, std::numeric_limits<int32_t>::min());
}

TEST(ObservableObject, TakesNotANumberAndBothZerosAsEqual) {
  ObservableFloat volume = NAN;
  const Heard changes(volume.OnValueUpdated);
  // NaN differs from itself under ==, so a plain comparison would tell of a change here.
  volume = NAN;
  EXPECT_THAT(changes.calls, IsEmpty());
  volume = 0;
  // Equal to the 0 before it, so it is neither told nor stored, and the sign stays clear.
  volume = -0.f;
  EXPECT_EQ(changes.calls.size(), 1u);
  EXPECT_FALSE(std::signbit(volume));
}

TEST(ObservableObject, TellsEveryWriteOverAMissingText) {
  ObservableString dog;
  const Heard changes(dog.OnValueUpdated);
  // Writing nothing over nothing is told, while REX over REX is not: four writes, three calls.
  dog = std::nullopt;
  dog = "REX";
  dog = "REX";
  dog = std::nullopt;
  EXPECT_THAT(changes.calls, ElementsAre(FieldsAre(std::nullopt, std::nullopt), FieldsAre(std::nullopt, "REX"),
                                         FieldsAre("REX", std::nullopt)));
  // Equals says no even though the text is missing at this point.
  EXPECT_FALSE(dog.Equals(std::nullopt));
  EXPECT_EQ(dog.ToString(), "");
}

TEST(ObservableObject, TellsAllOthersWhenAListenerFailsAndGoesOn) {
  const LogRecorder log;
  ObservableInt coins = 1;
  struct : Tracked {
  } listener;
  // Attached ahead of the second listener, which must hear of the change all the same. The
  // exception ends in the log and does not reach the assignment.
  coins.OnValueUpdated.Add(listener, [](int32_t, int32_t) { throw std::runtime_error("broken"); });
  const Heard later(coins.OnValueUpdated);
  coins = 2;
  EXPECT_EQ(coins, 2);
  EXPECT_THAT(later.calls, ElementsAre(FieldsAre(1, 2)));
  EXPECT_TRUE(log.Contains(LogLevel::Exception, "broken"));
}

TEST(ObservableObject, IsStoredUnderOneNameAndReadSilently) {
  EXPECT_EQ(WriteJson(ObservableInt(250)), R"({"_d":250})");
  EXPECT_EQ(WriteJson(ObservableFloat(0.5f)), R"({"_d":0.5})");
  EXPECT_EQ(WriteJson(ObservableBool()), R"({"_d":false})");
  EXPECT_EQ(WriteJson(ObservableString("REX")), R"({"_d":"REX"})");

  ObservableInt level = 5;
  const Heard changes(level.OnValueUpdated);
  // Without _d the value stays; with it the value is replaced, and neither is told.
  ReadJson("{}", level);
  EXPECT_EQ(level, 5);
  ReadJson(R"({"_d":7})", level);
  EXPECT_EQ(level, 7);
  EXPECT_THAT(changes.calls, IsEmpty());
}

}  // namespace
