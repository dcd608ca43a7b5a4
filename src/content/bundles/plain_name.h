#pragma once
#include <algorithm>
#include <string_view>

// Names that a server lists become names of files here. Only plain ones may: they lead nowhere else.
inline bool IsPlainName(std::string_view name) {
  constexpr std::string_view Letters = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789_-.";
  return !name.empty() && name.size() <= 100 && name.front() != '.' && name.find_first_not_of(Letters) == name.npos;
}
