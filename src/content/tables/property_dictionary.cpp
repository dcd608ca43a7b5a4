/*
 * Stores properties in two parallel lists, where a key and its value share an index. Lookup,
 * change and removal go through the linear search in IndexOf, and whatever adds or removes an
 * entry does so in both lists.
 */
#include "content/tables/property_dictionary.h"

#include <algorithm>
#include <utility>

// A missing key gives _keys.size(), which callers test before using the index.
std::size_t PropertyDictionary::IndexOf(std::string_view key) const {
  return static_cast<std::size_t>(std::ranges::find(_keys, key) - _keys.begin());
}

Maybe<const std::string> PropertyDictionary::TryGetValue(std::string_view key) const {
  const std::size_t index = IndexOf(key);
  return index < _keys.size() ? &_values[index] : nullptr;
}

void PropertyDictionary::Set(std::string_view key, std::string_view value) {
  const std::size_t index = IndexOf(key);
  if (index < _keys.size()) {
    _values[index] = value;
  } else {
    _keys.emplace_back(key);
    _values.emplace_back(value);
  }
}

bool PropertyDictionary::Remove(std::string_view key) {
  const std::size_t index = IndexOf(key);
  if (index == _keys.size()) return false;
  _keys.erase(_keys.begin() + static_cast<std::ptrdiff_t>(index));
  _values.erase(_values.begin() + static_cast<std::ptrdiff_t>(index));
  return true;
}

void PropertyDictionary::Clear() {
  _keys.clear();
  _values.clear();
}

bool operator==(const PropertyDictionary& a, const PropertyDictionary& b) {
  if (a.Count() != b.Count()) return false;
  for (std::size_t i = 0; i < a.Count(); ++i) {
    // Set keeps keys distinct, so equal counts and a match for each key of a are enough.
    const auto other = b.TryGetValue(a._keys[i]);
    if (!other || *other != a._values[i]) return false;
  }
  return true;
}

// Stored lists may differ in length, and a key that comes again is kept beside the first.
void PropertyDictionary::AfterLoad() {
  // The lists are emptied first because Set fills them again. Keys a, b, a with values 1, 2, 3
  // become a=1, b=2, a_2=3.
  const std::vector<std::string> keys = std::exchange(_keys, {}), values = std::exchange(_values, {});
  for (std::size_t i = 0; i < std::min(keys.size(), values.size()); ++i)
    Set(ContainsKey(keys[i]) ? keys[i] + "_2" : keys[i], values[i]);
}
