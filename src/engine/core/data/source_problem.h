#pragma once
#include <compare>
#include <cstdint>
#include <string>

#include "engine/core/data/text.h"

// What is wrong with a file that authors write: a story, a table, a drawing.
struct SourceProblem {
  std::string File;
  int32_t Line = 0;
  std::string Text;

  std::string ToString() const { return Format("{0}:{1}: {2}", {File, Line, Text}); }
  auto operator<=>(const SourceProblem&) const = default;
};
