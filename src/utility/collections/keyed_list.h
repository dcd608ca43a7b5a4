#pragma once
#include <algorithm>
#include <cstdint>
#include <string_view>

#include "utility/observable/observable_list.h"
#include "utility/serializable/serializable_key_value_pair.h"

// An observable list of pairs that are found by their keys. Of two pairs with one key the first counts.
template <class T>
class KeyedList : public ObservableList<SerializableKeyValuePair<T>> {
 public:
  bool HasKey(std::string_view key) const { return IndexOfKey(key) < this->Count(); }
  void RemoveByKey(std::string_view key) { this->RemoveAt(IndexOfKey(key)); }

 protected:
  int32_t IndexOfKey(std::string_view key) const {  // Count() when there is none
    const auto& items = this->_items;
    return static_cast<int32_t>(std::ranges::find(items, key, &SerializableKeyValuePair<T>::K) - items.begin());
  }
};
