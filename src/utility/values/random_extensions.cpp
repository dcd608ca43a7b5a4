/*
 * Turns draws from a generator into chances, numbers in a range, weighted indices and orders. The
 * weighted choices lay the weights end to end, draw a number within their sum and take the weight
 * it falls on. WeightedRandomIndex does so with running sums, the others with IndexAt, where the
 * comparison has to suit the first number drawn: less for draws from 0, less_equal for draws from
 * 1.
 */
#include "utility/values/random_extensions.h"

#include <numeric>

#include "engine/core/data/text.h"

namespace RandomExtensions {

bool RandomChance(float percentChance) { return Random::Shared().Range(0.f, 1.f) <= percentChance; }
bool FlipCoin() { return RandomChance(0.5f); }

int32_t NextInRange(Random& random, int32_t min, int32_t max) {
  // The span is taken as a double, since max - min may not fit into an int32_t.
  return static_cast<int32_t>(min + random.NextDouble() * (double(max) - min));
}
float NextInRange(Random& random, float min, float max) {
  return static_cast<float>(min + random.NextDouble() * (double(max) - min));
}

int32_t WeightedRandomIndex(Random& random, std::span<const float> weights) {
  if (weights.empty()) {
    Log::Warning("Tried to return result from empty list");
    return -1;
  }
  std::vector<double> sums(weights.begin(), weights.end());
  std::partial_sum(sums.begin(), sums.end(), sums.begin());
  const double target = sums.back() * random.NextDouble();
  // Strictly above, so that a weight of 0 is passed over: weights 1, 0, 3 give the sums 1, 1, 4,
  // and a target of 1 falls on index 2.
  const auto chosen = std::ranges::find_if(sums, [target](double sum) { return sum > target; });
  // With a sum of 0 no entry lies above the target and the search ends past the list, hence the 0.
  return sums.back() > 0 ? static_cast<int32_t>(chosen - sums.begin()) : 0;
}

std::vector<int32_t> RandomOrder(Random& random, std::span<const int32_t> weights) {
  const std::vector<int32_t> all(weights.begin(), weights.end());
  std::vector<int32_t> order;
  // Weights 2 and 3 give index 0 for the draws 0 and 1, index 1 for 2 to 4. The -1 for weights of
  // 0 alone becomes the first index.
  for (std::size_t i = 0; i < all.size(); ++i)
    order.push_back(std::max(IndexAt(random.Next(0, Total(all)), all, std::less()), 0));
  return order;
}

std::vector<int32_t> RandomUniqueOrder(Random& random, std::vector<int32_t> weights) {
  std::vector<int32_t> left(weights.size()), order;
  std::iota(left.begin(), left.end(), 0);
  while (!left.empty()) {  // those without any weight come last, in their order
    const int32_t index = std::max(IndexAt(random.Next(0, Total(weights)), weights, std::less()), 0);
    order.push_back(left[index]);
    // Both lists lose the same place, so a position in the weights still leads to its original
    // index in left.
    left.erase(left.begin() + index);
    weights.erase(weights.begin() + index);
  }
  return order;
}

std::function<Task(const Tracked& host)> RandomWeightedCoroutine(std::vector<WeightedCoroutine> routines) {
  const auto weights = UpdatedWeights(routines);
  // Starts at 1 to go with less_equal: of weights 2 and 3 the first takes the draws 1 and 2, the
  // second 3 to 5. Total stays below INT32_MAX, so total + 1 can't overflow.
  const int32_t total = Total(weights), draw = Random::Shared().Range(1, total + 1);
  const int32_t index = IndexAt(draw, weights, std::less_equal());
  if (index >= 0) return routines[index].ActionFunc;
  Log::Error(Format("RandomWeightedCoroutine failed to find an action! Rolled a {0}/{1}", {draw, total}));
  return nullptr;
}

}  // namespace RandomExtensions
