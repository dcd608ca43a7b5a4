#pragma once
#include <algorithm>
#include <concepts>
#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/core/data/described.h"
#include "engine/core/data/json.h"
#include "engine/core/log/errors.h"
#include "utility/collections/list_walk.h"
#include "utility/serializable/serializable_key_value_pair.h"

// Values by text, in the order in which they came. Of two pairs with one key the first counts.
//
//   profile.Avatar.SetValue("HAT", hat.ID);
//   if (const auto hat = profile.Avatar.GetValue("HAT")) ShowHat(*hat);
//   for (auto& [key, value] : profile.Avatar) ...
template <class T>
class SerializableDictionary {
 public:
  using Pair = SerializableKeyValuePair<T>;
  using value_type = Pair;
  using iterator = ListWalk<SerializableDictionary, Pair>;
  using const_iterator = iterator;
  // A missing text is none, a missing number 0.
  using Found = std::conditional_t<std::same_as<T, std::string>, std::optional<std::string>, T>;

  SerializableDictionary() = default;
  // Has a list of its own, but shares the pairs: a value set in one of the two is set in both.
  explicit SerializableDictionary(const SerializableDictionary& toClone) = default;
  explicit SerializableDictionary(const std::map<std::string, T>& toClone) {
    for (const auto& [key, value] : toClone) AddKeyValue(key, value);
  }
  SerializableDictionary(SerializableDictionary&&) = default;
  SerializableDictionary& operator=(SerializableDictionary&&) = default;
  SerializableDictionary Clone() const {  // with pairs of its own
    SerializableDictionary clone;
    for (const Pair& pair : *this) clone.AddKeyValue(pair.K, pair.V);
    return clone;
  }

  Found GetValue(std::string_view key) const {
    const auto found = Find(key);
    return found == _dict.end() ? Found() : Found((*found)->V);
  }
  bool ContainsKey(std::string_view key) const { return Find(key) != _dict.end(); }
  void SetValue(std::string_view key, T value) {
    if (const auto found = Find(key); found != _dict.end())
      (*found)->V = std::move(value);
    else
      AddKeyValue(key, std::move(value));
  }
  void AddKeyValue(std::string_view key, T value) {  // also when there is such a key
    _dict.push_back(std::make_shared<Pair>(Pair{std::string(key), std::move(value)}));
    ++_changes;
  }
  void RemoveKey(std::string_view key) {
    const auto found = Find(key);
    if (found == _dict.end()) return;
    _dict.erase(found);
    ++_changes;
  }
  void Clear() {
    _dict.clear();
    ++_changes;
  }

  int32_t Count() const { return static_cast<int32_t>(_dict.size()); }
  const std::string& GetItem(int32_t index) const {  // the key there
    if (index < 0 || index >= Count()) throw OutOfRangeError("index");
    return _dict[index]->K;
  }
  iterator begin() const { return {*this, 0}; }
  iterator end() const { return {*this, Count()}; }

  void LoadJson(std::string_view json) { ReadJson(json, *this); }  // throws InvalidDataError

 private:
  friend iterator;
  Pair& At(int32_t index) const { return *_dict[index]; }

  auto Find(std::string_view key) const {
    return std::ranges::find_if(_dict, [key](const auto& pair) { return pair->K == key; });
  }
  void AfterLoad() {
    std::erase(_dict, nullptr);
    ++_changes;
  }

  std::vector<std::shared_ptr<Pair>> _dict;
  uint32_t _changes = 0;
  DESCRIBE(_dict)
};

using SerializableStringDictionary = SerializableDictionary<std::string>;
using SerializableIntDictionary = SerializableDictionary<int32_t>;
