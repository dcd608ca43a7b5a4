/*
 * Pins down the random number generator: exact numbers for a fixed seed, the ends and evenness of
 * its ranges, and the refusal of reversed ones. The tests use fixed seeds, so their statistical
 * bounds give the same result on each run. Two of them also reseed the shared generators, which
 * are global state.
 */
#include "engine/core/values/random.h"

#include <gmock/gmock.h>

#include "engine/core/log/errors.h"

namespace {

using testing::AllOf;
using testing::ElementsAre;
using testing::Ge;
using testing::Le;
using testing::Lt;

// Saved seeds must give the same quests, streams and faces in every version of the game.
TEST(Random, ASeedGivesTheSameForever) {
  Random random(20240131);
  // A braced list is evaluated from left to right, so the four draws come in a fixed order. As
  // function arguments they could come in another.
  const std::vector<int32_t> numbers{random.Next(), random.Next(100), random.Next(-5, 5), random.Range(10, 0)};
  EXPECT_THAT(numbers, ElementsAre(1505483309, 51, 0, 3));
  EXPECT_EQ(random.NextDouble(), 0.747483989747441);
  EXPECT_EQ(random.Range(-1.5f, 2.5f), -1.0041797f);
  // The sign of a seed counts.
  EXPECT_NE(Random(-1).Next(), Random(1).Next());
}

TEST(Random, DrawsStayInTheirRangesAndReachBothEnds) {
  Random random(1);
  std::map<int32_t, int> numbers, downwards;
  for (int i = 0; i < 4000; ++i) {
    ++numbers[random.Next(-1, 3)];
    // Going downwards, the start is included and the end left out: 3, 2, 1 and 0, but not -1.
    ++downwards[random.Range(3, -1)];
    EXPECT_THAT(random.Next(), AllOf(Ge(0), Lt(INT32_MAX)));
    EXPECT_THAT(random.NextDouble(), AllOf(Ge(0), Lt(1)));
    EXPECT_THAT(random.Range(0.1f, 0.3f), AllOf(Ge(0.1f), Le(0.3f)));
  }
  // 4000 draws over four values make about 1000 for each, give or take 150.
  const auto even = testing::Pair(testing::_, AllOf(Ge(850), Le(1150)));
  EXPECT_THAT(numbers, ElementsAre(even, even, even, even));
  EXPECT_EQ(numbers.begin()->first, -1);
  EXPECT_THAT(downwards, ElementsAre(even, even, even, even));
  EXPECT_EQ(downwards.begin()->first, 0);
}

TEST(Random, TheWholeRangeOfNumbersIsDrawn) {
  Random random(1);
  int32_t lowest = 0, highest = 0;
  for (int i = 0; i < 1000; ++i) {
    // The span is 4294967295, which overflows int32_t if it is computed as a plain difference.
    const int32_t drawn = random.Next(INT32_MIN, INT32_MAX);
    lowest = std::min(lowest, drawn);
    highest = std::max(highest, drawn);
  }
  // About 1.1% of the range lies below this bound, so some 11 of the 1000 draws should pass it.
  EXPECT_LT(lowest, -2100000000);
  EXPECT_GT(highest, 2100000000);
}

TEST(Random, EmptyRangesGiveTheirStartAndReversedOnesAreRefused) {
  Random random(1);
  EXPECT_EQ(random.Next(0), 0);
  EXPECT_EQ(random.Next(5, 5), 5);
  EXPECT_EQ(random.Range(5, 5), 5);
  EXPECT_EQ(random.Range(0.1f, 0.1f), 0.1f);
  EXPECT_THROW(random.Next(-1), OutOfRangeError);
  // Next refuses a reversed range, while Range accepts one and counts down.
  EXPECT_THROW(random.Next(1, 0), OutOfRangeError);
}

TEST(Random, TheSharedGeneratorCanBeSeededForAWhileAndPutBack) {
  Random& shared = Random::Shared();
  const auto before = shared.GetState();
  const int32_t next = shared.Next();
  shared.Seed(5);
  EXPECT_EQ(shared.Next(), Random(5).Next());
  // The state was saved before the first draw, so putting it back makes that same number come
  // again.
  shared.SetState(before);
  EXPECT_EQ(shared.Next(), next);
}

TEST(Random, ARunCanBeRepeated) {
  const auto draw = [] {
    Random::SeedAll(9);
    return std::vector{Random::Shared().Next(), Random::Looks().Next(), Random().Next(), Random().Next()};
  };
  const auto first = draw();
  EXPECT_EQ(draw(), first);
  // The four numbers must also differ from one another: generators seeded together may not repeat
  // each other's sequence.
  EXPECT_THAT(first, testing::Each(testing::Truly(
                         [&](int32_t number) { return std::count(first.begin(), first.end(), number) == 1; })));
}

}  // namespace
