#pragma once
#include <cstdint>
#include <string>

#include "engine/core/data/described.h"
#include "engine/core/data/text.h"

// One entry of the stored lists and dictionaries that are keyed by text.
template <class T>
struct SerializableKeyValuePair {
  std::string K;
  T V{};

  std::string ToString() const { return Format("K:{0},V:{1}", {K, V}); }
  friend bool operator==(const SerializableKeyValuePair&, const SerializableKeyValuePair&) = default;
  DESCRIBE(K, V)
};

using SerializableKeyStringPair = SerializableKeyValuePair<std::string>;
using SerializableKeyIntPair = SerializableKeyValuePair<int32_t>;
