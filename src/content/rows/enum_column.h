#pragma once
#include <string_view>

#include "engine/core/data/enums.h"

// The enum value that a text column names. A text that names none gives the fallback, and is
// reported unless it is empty.
template <class Enum, class Report>
Enum ReadEnumColumn(std::string_view text, Enum fallback, const Report& report) {
  if (const auto value = ParseEnum<Enum>(text)) return *value;
  if (!text.empty()) report();
  return fallback;
}
