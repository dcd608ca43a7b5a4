#pragma once
#include <algorithm>
#include <concepts>
#include <cstdint>
#include <string>
#include <utility>
#include <vector>

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "utility/collections/list_extensions.h"

template <class T>
concept IPrioritizable = requires(const T& element) {
  { element.Priority() } -> std::same_as<int32_t>;
};

// Gives out what has the lowest priority first, those of one priority in the order in which they came.
// A priority that changes counts from the next Enqueue on.
template <IPrioritizable T>
class PriorityQueue {
 public:
  int32_t Count() const { return static_cast<int32_t>(_contents.size()); }
  bool IsEmpty() const { return _contents.empty(); }

  void Enqueue(T element) {
    _contents.push_back(std::move(element));
    for (auto next = _contents.begin(); next != _contents.end(); ++next) {
      const auto place = std::ranges::upper_bound(_contents.begin(), next, next->Priority(), {}, &T::Priority);
      std::rotate(place, next, next + 1);
    }
  }
  T Dequeue() {
    if (IsEmpty()) throw InvalidOperationError("Attempted to dequeue from an empty queue.");
    return ListExtensions::Pop(_contents, 0);
  }
  const T& Peek() const {
    if (IsEmpty()) throw InvalidOperationError("Attempted to peek at an empty queue.");
    return _contents.front();
  }
  void Clear() { _contents.clear(); }

  std::string ToString() const {
    std::string text;
    for (const T& element : _contents) text += ListExtensions::TextOf(element) + " ";
    return text + "count = " + ToText(Count());
  }

 private:
  std::vector<T> _contents;
};
