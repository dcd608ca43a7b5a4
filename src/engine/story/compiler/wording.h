#pragma once
#include <cstddef>
#include <string>
#include <string_view>

// Parts of the messages that writers get.

// How many letters must be added, dropped, changed or swapped to make one text of the other, whatever their case.
std::size_t EditDistance(std::string_view a, std::string_view b);

// ` (did you mean "Wait"?)`, or nothing when no name is near enough.
template <class Names>
std::string Suggestion(std::string_view wrong, Names&& names) {
  std::string nearest;
  std::size_t least = wrong.size() / 4 + 2;
  for (const auto& name : names)
    if (const std::size_t distance = EditDistance(wrong, name); distance < least) nearest = name, least = distance;
  return nearest.empty() ? "" : " (did you mean \"" + nearest + "\"?)";
}

std::string Counted(std::size_t count, std::string_view thing);  // "no values", "1 value", "2 values"
