#pragma once
#include <cstddef>
#include <cstdint>
#include <utility>
#include <vector>

#include "engine/core/values/random.h"

// The draws that streams are made of. Each takes one fraction from its generator, whatever it draws from, so that
// a seed keeps its meaning.
namespace LiveStreamDraws {

inline int32_t IndexBelow(Random& random, std::size_t count) {
  return static_cast<int32_t>(random.NextDouble() * static_cast<double>(count));
}

template <class T>
T Pick(Random& random, const std::vector<T>& list, T ofNone = {}) {
  const int32_t index = IndexBelow(random, list.size());
  return list.empty() ? ofNone : list[index];
}

template <class T>
T TakeOut(Random& random, std::vector<T>& list) {  // of a list that isn't empty
  const auto drawn = list.begin() + IndexBelow(random, list.size());
  T taken = std::move(*drawn);
  list.erase(drawn);
  return taken;
}

}  // namespace LiveStreamDraws
