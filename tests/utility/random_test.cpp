/*
 * Tests random draws by their frequency and by what they return in edge cases. Share repeats a
 * draw 12000 times and gives the hits in hundredths, which are compared with the share the weights
 * promise. Seeded generators keep the results the same from run to run. Weighted indices, orders,
 * keys, actions and routines come first, then the list helpers that pick, pop, shuffle and join.
 */
#include <gmock/gmock.h>

#include <limits>

#include "engine/core/log/log.h"
#include "utility/collections/list_extensions.h"
#include "utility/observable/observable_list.h"
#include "utility/values/random_extensions.h"

namespace {

using namespace RandomExtensions;
using testing::ElementsAre;
using testing::UnorderedElementsAre;

struct RandomChoice : testing::Test {
  // Functions that take no generator draw from the shared one, so it needs a seed as well as the
  // member random; otherwise the shares would differ between runs.
  RandomChoice() { Random::Shared().Seed(7); }

  // How often of 12000 times, in hundredths.
  template <class Draw>
  static int32_t Share(const Draw& draw) {
    int32_t hits = 0;
    // A draw may return a bool or a number, and numbers are added up as they are.
    for (int32_t i = 0; i < 12000; ++i) hits += draw();
    // Adding 60 rounds to the nearest hundredth: 3000 hits give 3060 / 120 = 25. A result of 100
    // therefore stands for at least 11940 hits, and 0 for fewer than 60.
    return (hits + 60) / 120;
  }

  Random random{7};
};

TEST_F(RandomChoice, ChancesAreSharesOfOne) {
  EXPECT_NEAR(Share([] { return RandomChance(0.25f); }), 25, 1);
  EXPECT_NEAR(Share([] { return FlipCoin(); }), 50, 1);
  EXPECT_EQ(Share([] { return RandomChance(1); }), 100);
  EXPECT_EQ(Share([] { return RandomChance(0); }), 0);
}

TEST_F(RandomChoice, ASeedRepeatsWhatIsDrawnFromItsGenerator) {
  const std::vector<std::string> dogs = {"REX", "BELLA", "LUNA", "MAX"};
  Random again(7);
  for (int32_t i = 0; i < 20; ++i) {
    Random::Shared().Seed(i);  // has no part in it
    // The upper end is left out for whole numbers, except that an empty range, such as 5 to 5
    // below, gives its lower end.
    const int32_t drawn = NextInRange(random, 2, 5);
    EXPECT_TRUE(drawn >= 2 && drawn < 5);
    EXPECT_EQ(drawn, NextInRange(again, 2, 5));
    EXPECT_EQ(NextInRange(random, -1.5f, 1.5f), NextInRange(again, -1.5f, 1.5f));
    EXPECT_EQ(NextItem(random, dogs), NextItem(again, dogs));
  }
  EXPECT_EQ(NextInRange(random, 5, 5), 5);
  EXPECT_EQ(NextItem(random, std::vector<std::string>()), "");
}

TEST_F(RandomChoice, AWeightedIndexFollowsTheWeights) {
  EXPECT_EQ(Share([&] { return WeightedRandomIndex(random, std::vector{0.f, 1.f, 0.f}) == 1; }), 100);
  // Index 2 has 3 of the total weight of 4, hence 75.
  EXPECT_NEAR(Share([&] { return WeightedRandomIndex(random, std::vector{1.f, 0.f, 3.f}) == 2; }), 75, 1);
  EXPECT_EQ(WeightedRandomIndex(random, std::vector{0.f, 0.f}), 0) << "callers use it as an index at once";
  EXPECT_EQ(WeightedRandomIndex(random, std::vector{-1.f, -2.f}), 0);

  struct Reward {
    std::string id;
    int32_t weight;
  };
  const std::vector<Reward> rewards = {{"BONE", 0}, {"BALL", 4}};
  // The weight is named by a member pointer, which works for a list of objects and, below, for a
  // list of pointers. BONE weighs 0, so BALL is the certain result.
  EXPECT_EQ(WeightedRandom(random, rewards, &Reward::weight).id, "BALL");
  const std::vector<const Reward*> rows = {&rewards[0], &rewards[1]};
  EXPECT_EQ(WeightedRandom(random, rows, &Reward::weight)->id, "BALL");

  const LogRecorder log;
  // An empty list has no index to fall back on, so the answer is -1, or a null pointer from
  // WeightedRandom, with one warning for each call.
  EXPECT_EQ(WeightedRandomIndex(random, std::vector<float>()), -1);
  EXPECT_FALSE(WeightedRandom(random, std::vector<const Reward*>(), &Reward::weight));
  EXPECT_EQ(log.Lines().size(), 2u);
  EXPECT_TRUE(log.Contains(LogLevel::Warning, "Tried to return result from empty list"));
}

TEST_F(RandomChoice, OrdersFollowTheWeights) {
  EXPECT_THAT(RandomOrder(random, std::vector{0, 0}), ElementsAre(0, 0));
  // RandomOrder puts back what it has drawn, so the one index with a weight comes three times.
  // RandomUniqueOrder takes it out, and the weightless rest follows from the lowest index.
  EXPECT_THAT(RandomOrder(random, std::vector{0, 5, 0}), ElementsAre(1, 1, 1));
  EXPECT_THAT(RandomUniqueOrder(random, {0, 5, 0}), ElementsAre(1, 0, 2)) << "each once, also without a weight";
  EXPECT_NEAR(Share([&] { return RandomUniqueOrder(random, {1, 3})[0] == 1; }), 75, 1);
}

TEST_F(RandomChoice, AWeightedKeyFollowsTheWeights) {
  EXPECT_NEAR(Share([] { return GetWeightedValue(std::map<char, int32_t>{{'a', 3}, {'b', 1}}) == 'a'; }), 75, 1);
  EXPECT_NEAR(Share([] { return GetWeightedValue(std::map<char, float>{{'a', 0.3f}, {'b', 0.1f}}) == 'a'; }), 75, 1);
  // Nothing to draw from, or a total of zero, gives the default key.
  EXPECT_EQ(GetWeightedValue(std::map<std::string, int32_t>()), "");
  EXPECT_EQ(GetWeightedValue(std::map<std::string, float>{{"a", 0}}), "");
}

// The float draw includes the total; nothing must come of that.
TEST_F(RandomChoice, AWeightedKeyIsFoundAtTheVeryEndToo) {
  // The pairs stand in a vector so that b, without a weight, comes last: a draw equal to the total
  // must neither reach b nor run past the end.
  const std::vector<std::pair<char, float>> weights = {{'a', std::numeric_limits<float>::denorm_min()},
                                                       {'b', 0.f}};  // so little that half the draws are the total
  EXPECT_EQ(Share([&] { return GetWeightedValue(weights) == 'a'; }), 100);
}

TEST_F(RandomChoice, ActionsAreDrawnByTheirOwnRules) {
  // Makes an action that returns a fixed number, so that Share adds 1 for the action under test
  // and 0 for another.
  const auto first = [](int32_t weight) { return [weight] { return weight; }; };
  // Rolls go from 0 to 5, and 0, 1 and 2 belong to the first action: 3 of 6.
  const auto split = [&] { return RandomWeightedAction<int32_t>({{2, first(1)}, {3, first(0)}})(); };
  EXPECT_NEAR(Share(split), 50, 1) << "the first has the 0 as well";
  const auto share = [&] { return RandomPercentWeightedAction<int32_t>(0, {{0.2f, first(1)}, {0.3f, first(0)}})(); };
  EXPECT_NEAR(Share(share), 20, 1);
  // The first argument is the result when no action is drawn: 1 - 0.2 - 0.3 leaves half of the
  // draws for it.
  const auto rest = [&] { return RandomPercentWeightedAction<int32_t>(1, {{0.2f, first(0)}, {0.3f, first(0)}})(); };
  EXPECT_NEAR(Share(rest), 50, 1);
  EXPECT_EQ(Share([&] { return RandomPercentWeightedAction<int32_t>(0, {{2, first(1)}})(); }), 100);
  EXPECT_EQ(RandomWeightedAction<int32_t>({{0, first(4)}})(), 4);
  // The function in third place supplies the weight at the time of the draw, 9 instead of 0. Of
  // the rolls 0 to 9 the first action keeps just the 0, which leaves 9 in 10.
  const auto fresh = [&] { return RandomWeightedAction<int32_t>({{0, first(0)}, {0, first(1), [] { return 9; }}})(); };
  EXPECT_NEAR(Share(fresh), 90, 1);

  const LogRecorder log;
  EXPECT_FALSE(RandomWeightedAction<int32_t>({}));
  // Routines are rolled from 1 upwards, so a total of 0 cannot hit even the first one.
  EXPECT_FALSE(RandomWeightedCoroutine({{0, nullptr}}));
  EXPECT_TRUE(log.Contains(LogLevel::Error, "RandomWeightedAction failed to find an action!"));
  EXPECT_TRUE(log.Contains(LogLevel::Error, "RandomWeightedCoroutine failed to find an action! Rolled a 1/0"));
}

Task Nap() { co_await NextFrame(); }

TEST_F(RandomChoice, RoutinesAreDrawnByTheirWeights) {
  int32_t naps = 0;
  // The counter goes up when the lambda is called, before Nap starts, so the returned task need
  // not finish to be counted.
  const auto nap = [&](const Tracked&) { return ++naps, Nap(); };
  const auto stay = [](const Tracked&) { return Nap(); };
  const Tasks host;
  for (int32_t i = 0; i < 12000; ++i) (void)RandomWeightedCoroutine({{2, nap}, {3, stay}})(host);
  // Here the first has 2 of 5 rolls, 4800 of 12000, without the extra 0 that actions get.
  EXPECT_NEAR(naps, 4800, 120);
}

TEST_F(RandomChoice, AListGivesRandomItems) {
  std::vector<int32_t> numbers = {1, 2, 3};
  EXPECT_NEAR(Share([&] { return ListExtensions::RandomItem(numbers) == 3; }), 33, 1);
  const std::vector<const int32_t*> pointers = {&numbers[1]};
  EXPECT_EQ(*ListExtensions::RandomItem(pointers), 2);
  EXPECT_FALSE(ListExtensions::RandomItem(std::vector<const int32_t*>()));

  ObservableListString letters;
  for (const char* letter : {"a", "b", "c"}) letters.Add(letter);
  std::vector<std::string> popped;
  while (letters.Any()) popped.push_back(ListExtensions::PopRandom(letters));
  EXPECT_THAT(popped, UnorderedElementsAre("a", "b", "c"));
  // PopRandom answers an empty list with a default value, whereas PopRandomStruct below throws.
  EXPECT_EQ(ListExtensions::PopRandom(letters), "");

  while (!numbers.empty()) ListExtensions::PopRandomStruct(numbers);
  EXPECT_THROW(ListExtensions::PopRandomStruct(numbers), InvalidOperationError);
}

TEST_F(RandomChoice, AListGivesRandomOrders) {
  const std::vector<int32_t> numbers = {1, 2, 3};
  EXPECT_THAT(ListExtensions::Shuffle(numbers), UnorderedElementsAre(1, 2, 3));
  // Of the 27 ways to swap, 5 lead to this order; an even shuffle would give a sixth.
  EXPECT_NEAR(Share([&] { return ListExtensions::Shuffle(numbers) == std::vector{2, 1, 3}; }), 19, 1);

  // Asking for more than there is gives the whole list, here in its own order.
  EXPECT_THAT(ListExtensions::UniqueRandomItems(numbers, 5), ElementsAre(1, 2, 3));
  EXPECT_THAT(ListExtensions::UniqueRandomItems(numbers, 0), ElementsAre());
  for (int32_t i = 0; i < 20; ++i) {
    const auto two = ListExtensions::UniqueRandomItems(numbers, 2);
    ASSERT_EQ(two.size(), 2u);
    EXPECT_NE(two[0], two[1]);
  }
}

TEST(ListExtensions, PopsAndJoins) {
  std::vector<int32_t> numbers = {1, 2, 4, 5};
  // Takes out the 2 and leaves 1, 4, 5. The next call finds no match, returns 0 and removes
  // nothing, and Pop(2) takes the 5, after which index 2 no longer exists.
  EXPECT_EQ(ListExtensions::PopFirstOrDefault(numbers, [](int32_t number) { return number % 2 == 0; }), 2);
  EXPECT_EQ(ListExtensions::PopFirstOrDefault(numbers, [](int32_t number) { return number > 9; }), 0);
  EXPECT_EQ(ListExtensions::Pop(numbers, 2), 5);
  EXPECT_THROW(ListExtensions::Pop(numbers, 2), OutOfRangeError);
  EXPECT_EQ(ListExtensions::ToString(numbers, ", "), "1, 4");
  EXPECT_EQ(ListExtensions::ToString(std::vector<std::string>(), ", "), "");
}

}  // namespace
