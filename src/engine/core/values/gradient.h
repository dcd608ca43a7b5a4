#pragma once
#include <string_view>
#include <vector>

#include "engine/core/values/values.h"

// Colours along a line, chosen by an author: keys in order, mixed evenly in between. Before the first key and after
// the last it stays as it is there. As text: "0 C4533F, 0.6 F2B33D, 1 5F9044".
struct GradientKey {
  float place = 0;
  Color color;
  DESCRIBE(place, color)
};

struct Gradient {
  std::vector<GradientKey> keys;

  Color At(float place) const;  // white without keys

  DESCRIBE(keys)
};

template <>
struct TextForm<Gradient> {
  static bool Read(std::string_view text, Gradient& gradient, TextSource* source);
};
