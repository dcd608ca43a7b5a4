#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/data/json.h"
#include "engine/core/data/text.h"

// The stored form of a list on its own: {"Items": [...]}.
namespace JsonHelper {

template <class T>
struct Wrapper {
  std::optional<std::vector<T>> Items;
  DESCRIBE(Items)
};

// None when the text is empty or holds no Items; throws InvalidDataError when it isn't JSON.
template <class T>
std::optional<std::vector<T>> FromJson(std::string_view json) {
  Wrapper<T> wrapper;
  if (!Trim(json).empty()) ReadJson(json, wrapper);
  return std::move(wrapper.Items);
}

template <class T>
std::string ToJson(const std::vector<T>& array) {
  return WriteJson(Wrapper<T>{array});
}

}  // namespace JsonHelper
