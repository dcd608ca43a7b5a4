/*
 * Reads and writes texts by key, through a linear search that each public method shares. Changing
 * a text keeps its pair object, so whoever listens to that pair stays connected.
 */
#include "utility/observable/observable_list_string_pair.h"

#include <utility>

std::shared_ptr<ObservableStringPair> ObservableListStringPair::GetKeyValue(std::string_view key,
                                                                            bool createIfMissing) {
  std::shared_ptr<ObservableStringPair> pair = Find(key);
  if (!pair && createIfMissing) Add(pair = std::make_shared<ObservableStringPair>(key, ""));
  return pair;
}

std::optional<std::string> ObservableListStringPair::GetValue(std::string_view key) const {
  const auto pair = Find(key);
  // A missing key and a missing text look the same to the caller.
  return pair ? pair->Value() : std::nullopt;
}

void ObservableListStringPair::SetValue(std::string_view key, std::optional<std::string> value) {
  // An existing pair tells its own listeners; only a new one is told by the list.
  if (const auto pair = Find(key))
    *pair = std::move(value);
  else
    Add(std::make_shared<ObservableStringPair>(key, std::move(value)));
}

std::shared_ptr<ObservableStringPair> ObservableListStringPair::Find(std::string_view key) const {
  for (const auto& pair : _items)
    if (pair && pair->Key() == key) return pair;
  return nullptr;
}
