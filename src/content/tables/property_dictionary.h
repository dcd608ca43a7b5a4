#pragma once
#include <cstddef>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/data/described.h"
#include "engine/core/run/lifetime.h"

// Named properties of an item or of a stack of items, such as its flavour and colour, in the order
// in which they were set.
class PropertyDictionary {
 public:
  Maybe<const std::string> TryGetValue(std::string_view key) const;
  bool ContainsKey(std::string_view key) const { return static_cast<bool>(TryGetValue(key)); }
  void Set(std::string_view key, std::string_view value);
  bool Remove(std::string_view key);
  void Clear();

  std::size_t Count() const { return _keys.size(); }
  const std::vector<std::string>& Keys() const { return _keys; }
  const std::vector<std::string>& Values() const { return _values; }

  // The same properties with the same values, in whatever order.
  friend bool operator==(const PropertyDictionary& a, const PropertyDictionary& b);

  void AfterLoad();

 private:
  std::size_t IndexOf(std::string_view key) const;

  std::vector<std::string> _keys, _values;  // of equal length
  DESCRIBE_AS("keys", _keys, "values", _values)
};
