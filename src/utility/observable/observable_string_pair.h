#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <tuple>
#include <utility>

#include "utility/observable/observable_object.h"

// A text that can be listened to, and the key under which it is kept.
class ObservableStringPair : public ObservableString {
 public:
  ObservableStringPair() = default;  // to be read
  ObservableStringPair(std::string_view key, std::optional<std::string> value)
      : ObservableString(std::move(value)), _key(key) {}
  using ObservableString::operator=;

  const std::string& Key() const { return _key; }

  friend auto operator<=>(const ObservableStringPair& a, const ObservableStringPair& b) {  // by key, then by value
    return std::tie(a._key, a._d) <=> std::tie(b._key, b._d);
  }

 private:
  std::string _key;
  DESCRIBE_AS("k", _key, "v", _d)
};
