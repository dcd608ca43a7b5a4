#pragma once
#include <algorithm>
#include <concepts>
#include <cstdint>
#include <functional>
#include <numeric>
#include <ranges>
#include <span>
#include <type_traits>
#include <vector>

#include "engine/core/log/log.h"
#include "engine/core/run/lifetime.h"
#include "engine/core/run/task.h"
#include "engine/core/values/random.h"
#include "utility/collections/list_extensions.h"

// Chances and weighted choices. What takes a generator draws from that one, so that its seed repeats the
// choice; all else draws from the game's shared generator.
//
//   if (RandomExtensions::RandomChance(0.25f)) Bark();
//   const auto reward = RandomExtensions::WeightedRandom(random, rewards, &Reward::Weight);
//   const Rarity rarity = RandomExtensions::GetWeightedValue(std::map<Rarity, float>{{Common, 7}, {Rare, 0.5f}});
namespace RandomExtensions {

bool RandomChance(float percentChance);  // a share of one: 0.25 is a quarter
bool FlipCoin();

int32_t NextInRange(Random& random, int32_t min, int32_t max);  // max is never drawn
float NextInRange(Random& random, float min, float max);

template <std::ranges::forward_range List>
ListExtensions::ItemOf<List> NextItem(Random& random, List&& list) {
  if (std::ranges::empty(list)) return {};
  return ListExtensions::ItemAt(list, NextInRange(random, 0, ListExtensions::CountOf(list)));
}

// An index, in proportion to the weights: what has none is never chosen. -1 for an empty list; 0 when the
// weights come to nothing.
int32_t WeightedRandomIndex(Random& random, std::span<const float> weights);
template <std::ranges::forward_range List, class Accessor>
int32_t WeightedRandomIndex(Random& random, List&& list, Accessor accessor) {
  std::vector<float> weights;
  for (const auto& item : list) weights.push_back(static_cast<float>(std::invoke(accessor, item)));
  return WeightedRandomIndex(random, weights);
}
template <std::ranges::forward_range List, class Accessor>
ListExtensions::ItemOf<List> WeightedRandom(Random& random, List&& list, Accessor accessor) {
  const int32_t index = WeightedRandomIndex(random, list, accessor);
  if (index < 0) return {};
  return ListExtensions::ItemAt(list, index);
}

// As many indices as there are weights, each drawn from all of them, or each of them once.
std::vector<int32_t> RandomOrder(Random& random, std::span<const int32_t> weights);
std::vector<int32_t> RandomUniqueOrder(Random& random, std::vector<int32_t> weights);

// The sum of the weights; whole ones stop in time for one more.
template <class Weight>
Weight Total(const std::vector<Weight>& weights) {
  if constexpr (std::integral<Weight>) {
    const int64_t total = std::accumulate(weights.begin(), weights.end(), int64_t{0});
    return static_cast<Weight>(std::clamp<int64_t>(total, INT32_MIN, INT32_MAX - 1));
  } else {
    return std::accumulate(weights.begin(), weights.end(), Weight());
  }
}
// Which weight a draw falls on when they lie end to end; -1 when it is beyond them.
template <class Weight, class FallsOn>
int32_t IndexAt(Weight draw, const std::vector<Weight>& weights, FallsOn fallsOn) {
  for (std::size_t i = 0; i < weights.size(); ++i) {
    if (fallsOn(draw, weights[i])) return static_cast<int32_t>(i);
    draw -= weights[i];
  }
  return -1;
}

// A key of a map, or of pairs in an order of their own, in proportion to its weight. Without any weight
// it is the empty key.
template <std::ranges::forward_range Weights>
auto GetWeightedValue(const Weights& map) {
  using Entry = std::ranges::range_value_t<Weights>;
  using Key = typename ListExtensions::ItemOrNone<std::remove_const_t<typename Entry::first_type>>::type;
  using Weight = typename Entry::second_type;
  std::vector<Weight> weights;
  for (const auto& entry : map) weights.push_back(entry.second);
  int32_t index = IndexAt(Random::Shared().Range(Weight(), Total(weights)), weights, std::less());
  for (int32_t last = ListExtensions::CountOf(weights); index < 0 && --last >= 0;)
    if (weights[last] > 0) index = last;  // a fraction may be drawn to the very end
  return index < 0 ? Key() : Key(ListExtensions::ItemAt(map, index).first);
}

// One of several things to do. A WeightFunc gives it a new weight at every draw.
template <class Weight, class Function>
struct WeightedChoice {
  Weight ActionWeight{};
  std::function<Function> ActionFunc;
  std::function<Weight()> WeightFunc = nullptr;

  Weight UpdateWeight() {
    if (WeightFunc) ActionWeight = WeightFunc();
    return ActionWeight;
  }
};
template <class T>
using WeightedAction = WeightedChoice<int32_t, T()>;
template <class T>
using PercentWeightedAction = WeightedChoice<float, T()>;
using WeightedCoroutine = WeightedChoice<int32_t, Task(const Tracked& host)>;

template <class Weight, class Function>
std::vector<Weight> UpdatedWeights(std::vector<WeightedChoice<Weight, Function>>& choices) {
  std::vector<Weight> weights;
  for (auto& choice : choices) weights.push_back(choice.UpdateWeight());
  return weights;
}

// Answers with nothing, and an error in the log, when there is nothing to choose from. The first action
// is a little likelier than its weight: those of 2 and 3 come equally often.
//
//   if (const auto act = RandomWeightedAction<void>({{2, [this] { Sit(); }}, {3, [this] { Bark(); }}})) act();
template <class T>
std::function<T()> RandomWeightedAction(std::vector<WeightedAction<T>> actions) {
  const auto weights = UpdatedWeights(actions);
  const int32_t index = IndexAt(Random::Shared().Range(0, Total(weights) + 1), weights, std::less_equal());
  if (index >= 0) return actions[index].ActionFunc;
  Log::Error("RandomWeightedAction failed to find an action!");
  return nullptr;
}

// The same for tasks, and here each comes just as often as its weight says.
std::function<Task(const Tracked& host)> RandomWeightedCoroutine(std::vector<WeightedCoroutine> routines);

// The weights are shares of one; the default has what they leave.
template <class T>
std::function<T()> RandomPercentWeightedAction(T defaultValue, std::vector<PercentWeightedAction<T>> actions) {
  const auto weights = UpdatedWeights(actions);
  const float draw = Random::Shared().Range(0.f, std::max(Total(weights), 1.f));
  const int32_t index = IndexAt(draw, weights, std::less_equal());
  if (index >= 0) return actions[index].ActionFunc;
  return [defaultValue] { return defaultValue; };
}

}  // namespace RandomExtensions
