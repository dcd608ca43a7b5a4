#pragma once
#include <string_view>

#include "utility/collections/keyed_list.h"
#include "utility/serializable/serializable_date_time.h"

using SerializableKeyTimePair = SerializableKeyValuePair<SerializableDateTime>;

// When each thing began. The first time given for a thing stays.
class ObservableListKeyTime : public KeyedList<SerializableDateTime> {
 public:
  void Add(std::string_view key, SerializableDateTime time) {
    if (!HasKey(key)) KeyedList::Add({std::string(key), time});
  }
  using KeyedList::Add;

  SerializableDateTime GetValue(std::string_view key) const {  // the earliest date when there is none
    const int32_t index = IndexOfKey(key);
    return index == Count() ? SerializableDateTime(DateTime::MinValue()) : _items[index].V;
  }
};
