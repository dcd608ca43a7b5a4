/*
 * Changes counts by key, with sums made in 64 bits and then held to the range of int32_t. An index
 * equal to Count() means that the key is missing.
 */
#include "utility/observable/observable_list_item_count.h"

#include <algorithm>
#include <limits>

namespace {

int32_t Saturated(int64_t count) {
  using Limits = std::numeric_limits<int32_t>;
  return static_cast<int32_t>(std::clamp<int64_t>(count, Limits::min(), Limits::max()));
}

}  // namespace

bool ObservableListItemCount::Increment(std::string_view key, int32_t count) {
  const int32_t index = IndexOfKey(key);
  if (index == Count()) {
    if (count < 1) return false;
    // Calls the base class by name, since this class's own Add leads back to Increment and would
    // never end.
    ObservableListKeyInt::Add({std::string(key), count});
    return true;
  }
  SerializableKeyIntPair& pair = _items[index];
  const int64_t sum = int64_t{pair.V} + count;
  // With 3 there, -4 is refused and changes nothing, while -3 leaves 0 and removes the entry.
  if (count < 0 && sum < 0) return false;
  pair.V = Saturated(sum);
  if (count >= 0)
    TriggerOnItemAdded(pair);
  else if (sum == 0)
    RemoveAt(index);
  else
    TriggerOnItemRemoved(pair);
  return true;
}

int32_t ObservableListItemCount::GetCount(std::string_view key) const {
  const int32_t index = IndexOfKey(key);
  return index == Count() ? 0 : _items[index].V;
}

void ObservableListItemCount::SetValue(std::string_view key, int32_t value) {
  // A missing key goes through Add to Increment, so a value below 1 adds nothing.
  if (const int32_t index = IndexOfKey(key); index < Count())
    _items[index].V = value;
  else
    Add({std::string(key), value});
}

void ObservableListItemCount::SetInverse(std::string_view key) {
  if (const int32_t index = IndexOfKey(key); index < Count()) _items[index].V = Saturated(-int64_t{_items[index].V});
}
