/*
 * Pins down what observable lists tell their listeners and what they hold afterwards. The tests
 * fill a list, attach a Heard to OnItemAdded or OnItemRemoved, change the list and compare the
 * recorded calls with its contents. The plain string list comes first, with its indices, walks and
 * JSON form. The lists of counts, times and string pairs follow, with their rules for equal keys
 * and for changes they make silently.
 */
#include "utility/observable/observable_list.h"

#include <gmock/gmock.h>

#include <limits>

#include "engine/core/data/json.h"
#include "tests/utility/heard.h"
#include "utility/observable/observable_list_item_count.h"
#include "utility/observable/observable_list_key_time.h"
#include "utility/observable/observable_list_string_pair.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// The letters go in while the list is being constructed, before a test can attach a listener, so
// they do not turn up in what it records.
struct Letters : ObservableListString {
  explicit Letters(std::initializer_list<std::string> letters) {
    for (const std::string& letter : letters) Add(letter);
  }
};

TEST(ObservableList, TellsWhatComesAndGoes) {
  Letters list{"a", "b", "a"};
  const Heard added(list.OnItemAdded), removed(list.OnItemRemoved);
  // Index 3 equals the count, so this appends. Set then gives A, b, a, c without telling either
  // event, Remove takes the one small a that is left, and RemoveAt(1) takes b.
  list.Insert(3, "c");
  list.Set(0, "A");
  EXPECT_TRUE(list.Remove("a"));
  EXPECT_FALSE(list.Remove("a"));
  list.RemoveAt(1);
  // Passed over without an error, while a negative index throws, as the next test shows.
  list.RemoveAt(2);  // past the end
  EXPECT_THAT(added.calls, ElementsAre("c"));
  EXPECT_THAT(removed.calls, ElementsAre("a", "b"));
  EXPECT_THAT(list, ElementsAre("A", "c"));
  EXPECT_EQ(list.IndexOf("c"), 1);
  EXPECT_EQ(list.IndexOf("b"), -1);
}

TEST(ObservableList, RefusesIndicesItDoesNotHave) {
  Letters list{"a"};
  const Heard added(list.OnItemAdded);
  EXPECT_THROW(list[1], OutOfRangeError);
  EXPECT_THROW(list.Set(-1, "x"), OutOfRangeError);
  // With one item, 1 would still be a place to insert at, namely the end; 2 would leave a gap.
  EXPECT_THROW(list.Insert(2, "x"), OutOfRangeError);
  EXPECT_THROW(list.RemoveAt(-1), OutOfRangeError);
  EXPECT_THAT(added.calls, IsEmpty());
  EXPECT_THAT(list, ElementsAre("a"));
}

TEST(ObservableList, TellsOfAllBeforeItIsCleared) {
  Letters list{"a", "b", "c"};
  const Heard removed(list.OnItemRemoved);
  std::vector<int32_t> counts;
  struct : Tracked {
  } listener;
  // The count is read inside the call: 3 each time means that the items are still in the list
  // while listeners hear of their removal.
  list.OnItemRemoved.Add(listener, [&](const std::string&) { counts.push_back(list.Count()); });
  list.Clear();
  EXPECT_THAT(removed.calls, ElementsAre("a", "b", "c"));
  EXPECT_THAT(counts, ElementsAre(3, 3, 3));
  EXPECT_FALSE(list.Any());
}

TEST(ObservableList, NoticesChangesDuringAWalk) {
  Letters list{"a", "b", "c"};
  const auto walk = [&](const auto& change) {
    int32_t steps = 0;
    const auto changeAtEachStep = [&] {
      for ([[maybe_unused]] const auto& item : list) {
        ++steps;
        change();
      }
    };
    // The change is made within the first step and noticed when the walk wants to go on, hence one
    // step and then the error.
    EXPECT_THROW(changeAtEachStep(), InvalidOperationError);
    EXPECT_EQ(steps, 1);
  };
  walk([&] { list.Add("d"); });
  walk([&] { list.Remove("d"); });
  // Set leaves the count as it was, so comparing counts would not be enough to notice this change.
  walk([&] { list.Set(0, "A"); });
  walk([&] { ReadJson(R"({"_items":["x","y"]})", list); });

  struct : Tracked {
  } listener;
  // Clear walks the list to tell of its items: at x the listener appends another x, the walk fails
  // before y, and nothing has been removed yet.
  list.OnItemRemoved.Add(listener, [&](const std::string& item) { list.Add(item); });
  EXPECT_THROW(list.Clear(), InvalidOperationError);
  EXPECT_THAT(list, ElementsAre("x", "y", "x")) << "not cleared";
}

TEST(ObservableList, HandsItsListenersAnItemThatStays) {
  Letters list{"a long text that stands in memory of its own"};
  struct : Tracked {
  } listener;
  // The outer Add gets a reference into the list itself. This listener makes the list grow from 2
  // to 50 items while that Add is still telling its listeners, so the reference must not be what
  // they are handed if the items move.
  list.OnItemAdded.Add(listener, [&](const std::string&) {
    if (list.Count() < 50) list.Add(list[0]);
  });
  const Heard added(list.OnItemAdded);
  list.Add(list[0]);
  EXPECT_EQ(added.calls.front(), list[0]);
  EXPECT_EQ(added.calls.back(), list[0]);
}

TEST(ObservableList, IsStoredUnderOneNameAndReadSilently) {
  Letters list{"a", "b"};
  const Heard added(list.OnItemAdded), removed(list.OnItemRemoved);
  EXPECT_EQ(WriteJson(list), R"({"_items":["a","b"]})");
  // Without _items the two letters stay, whereas the empty array further down does empty the list.
  ReadJson("{}", list);
  EXPECT_EQ(list.Count(), 2);
  ReadJson(R"({"_items":["c"],"Count":1})", list);
  EXPECT_THAT(list, ElementsAre("c"));
  ReadJson(R"({"_items":[]})", list);
  EXPECT_THAT(list, ElementsAre());
  EXPECT_EQ(added.calls.size() + removed.calls.size(), 0u);
}

TEST(ObservableListItemCount, AddsAndTakesWithinWhatThereIs) {
  struct Step {
    int32_t by;
    bool isDone;
    int32_t count, added, removed;  // what is there and has been told afterwards
  };
  ObservableListItemCount list;
  const Heard added(list.OnItemAdded), removed(list.OnItemRemoved);
  // Adding 0 is refused while the key is missing, but succeeds and is told once it is there.
  // Taking 5 from 3 is refused and changes nothing; taking 2 and then 1 leads to 0, which drops
  // the entry.
  for (const Step& step : {Step{0, false, 0, 0, 0},
                           {-1, false, 0, 0, 0},
                           {3, true, 3, 1, 0},
                           {0, true, 3, 2, 0},
                           {-5, false, 3, 2, 0},
                           {-2, true, 1, 2, 1},
                           {-1, true, 0, 2, 2}}) {
    EXPECT_EQ(list.Increment("bone", step.by), step.isDone) << step.by;
    EXPECT_EQ(list.GetCount("bone"), step.count) << step.by;
    EXPECT_EQ(added.calls.size(), step.added) << step.by;
    EXPECT_EQ(removed.calls.size(), step.removed) << step.by;
  }
  EXPECT_FALSE(list.HasKey("bone"));
  using Pair = SerializableKeyIntPair;
  // The pairs carry the count after the change, not the difference: the second 3 comes from adding
  // 0.
  EXPECT_THAT(added.calls, ElementsAre(Pair{"bone", 3}, Pair{"bone", 3}));
  EXPECT_THAT(removed.calls, ElementsAre(Pair{"bone", 1}, Pair{"bone", 0})) << "with the new count";

  // Equal keys are merged through the base class as well: 2 and 1 become one entry of 3. The total
  // of 2 counts the entries bone and toy, not the 3 + 7 things in them.
  ObservableListKeyInt& base = list;
  base.Add({"bone", 2});
  base.Add({"bone", 1});
  base.Add({"toy", 7});
  EXPECT_EQ(list.GetCount("bone"), 3);
  EXPECT_EQ(list.TotalItemCount(), 2);
}

TEST(ObservableListItemCount, StopsAtTheLargestCount) {
  constexpr int32_t most = std::numeric_limits<int32_t>::max(), least = std::numeric_limits<int32_t>::min();
  ObservableListItemCount list;
  list.Increment("bone", most);
  // The sum is capped instead of wrapping round, and the call still counts as done.
  EXPECT_TRUE(list.Increment("bone", 5));
  EXPECT_EQ(list.GetCount("bone"), most);
  EXPECT_FALSE(list.Increment("bone", least));
  list.SetValue("bone", least);
  // The opposite of the least value is one more than an int32_t can hold, so the result is capped
  // too.
  list.SetInverse("bone");
  EXPECT_EQ(list.GetCount("bone"), most);
}

TEST(ObservableListItemCount, SetsCountsSilently) {
  ObservableListItemCount list;
  // Zero creates no entry for a new key, but further down it leaves an existing entry in place,
  // unlike an Increment that ends at zero.
  list.SetValue("toy", 0);
  EXPECT_FALSE(list.HasKey("toy"));
  list.SetValue("bone", 2);
  const Heard added(list.OnItemAdded), removed(list.OnItemRemoved);
  list.SetInverse("bone");
  EXPECT_EQ(list.GetCount("bone"), -2);
  // The count is already below zero, and taking more is refused.
  EXPECT_FALSE(list.Increment("bone", -1));
  list.SetValue("bone", 0);
  EXPECT_TRUE(list.ContainKey("bone"));
  EXPECT_EQ(added.calls.size() + removed.calls.size(), 0u);
  list.Increment("bone", 5);
  EXPECT_EQ(list.GetCount("bone"), 5);
}

TEST(ObservableListItemCount, FindsTheFirstOfTwoWithOneKey) {
  ObservableListItemCount list;
  const std::string text = R"({"_items":[{"K":"a","V":2},{"K":"a","V":5}]})";
  // Reading keeps both entries of one key, which Add would have merged. Lookups find the first,
  // and RemoveByKey takes just that one, so the 5 comes to light.
  ReadJson(text, list);
  EXPECT_EQ(WriteJson(list), text);
  EXPECT_EQ(list.GetCount("a"), 2);
  const Heard removed(list.OnItemRemoved);
  list.RemoveByKey("a");
  list.RemoveByKey("b");
  EXPECT_EQ(list.GetCount("a"), 5);
  EXPECT_EQ(removed.calls.size(), 1u);
}

TEST(ObservableListKeyTime, KeepsTheFirstTimeOfAThing) {
  const DateTime first(1601, 1, 2), later(2024, 3, 7);
  ObservableListKeyTime list;
  const Heard added(list.OnItemAdded);
  list.Add("pack", first);
  // A second time for the same key is dropped without a call.
  list.Add("pack", later);
  EXPECT_EQ(list.GetValue("pack"), first);
  EXPECT_EQ(added.calls.size(), 1u);
  // The number counts steps of 100 nanoseconds from the start of 1601: one day is 86400 seconds of
  // 10000000 steps each.
  EXPECT_EQ(WriteJson(list), R"({"_items":[{"K":"pack","V":{"_iDT":864000000000}}]})");
  EXPECT_TRUE(list.GetValue("other").IsZero());
  EXPECT_FALSE(list.HasKey("other"));
}

TEST(ObservableListStringPair, TellsOfNewPairsAndEachPairOfItsValue) {
  ObservableListStringPair list;
  const Heard added(list.OnItemAdded);
  // Asking with false creates nothing. With true a missing pair is added with an empty text, which
  // GetValue tells apart from no value.
  EXPECT_EQ(list.GetKeyValue("spot", false), nullptr);
  EXPECT_EQ(list.GetValue("spot"), std::nullopt);
  const auto pair = list.GetKeyValue("spot", true);
  EXPECT_EQ(list.GetValue("spot"), "");

  const Heard changes(pair->OnValueUpdated);
  // The pair handed out is the one in the list, so it hears of a change made by key. Writing the
  // same text again is not told.
  list.SetValue("spot", "STRIPES");
  list.SetValue("spot", "STRIPES");
  EXPECT_THAT(changes.calls, ElementsAre(testing::FieldsAre("", "STRIPES")));
  list.SetValue("other", "DOTS");
  // The two calls are for the new pairs spot and other; the changed value of spot went to its pair
  // alone.
  EXPECT_EQ(added.calls.size(), 2u);

  const std::string text = WriteJson(list);
  EXPECT_EQ(text, R"({"_items":[{"k":"spot","v":"STRIPES"},{"k":"other","v":"DOTS"}]})");
  ObservableListStringPair read;
  ReadJson(text, read);
  EXPECT_EQ(read.GetValue("other"), "DOTS");
  EXPECT_LT(*read[1], *read[0]) << "by key";
}

}  // namespace
