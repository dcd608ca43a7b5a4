#pragma once
#include <cstdint>
#include <string_view>

#include "utility/collections/keyed_list.h"

using ObservableListKeyInt = KeyedList<int32_t>;

// How many there are of each thing: an inventory, or a set of flags.
//
//   if (furniture.Increment("SOFA", -1)) Place("SOFA");  // refused when there is none
//
// More of a thing is told as OnItemAdded, less of it as OnItemRemoved, each with the new count. A thing
// that goes down to 0 leaves the list.
class ObservableListItemCount : public ObservableListKeyInt {
 public:
  // Refuses to take more than there is, and to begin with nothing. A count stops at the largest number.
  bool Increment(std::string_view key, int32_t count);
  void Add(SerializableKeyIntPair pair) override { Increment(pair.K, pair.V); }

  int32_t GetCount(std::string_view key) const;
  bool ContainKey(std::string_view key) const { return HasKey(key); }
  int32_t TotalItemCount() const { return Count(); }  // of the entries, whatever their counts

  // For flags and states: a thing that is there gets any count, tells nobody and stays.
  void SetValue(std::string_view key, int32_t value);
  void SetInverse(std::string_view key);
};
