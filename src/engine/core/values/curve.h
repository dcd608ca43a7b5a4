#pragma once
#include <string_view>
#include <vector>

#include "engine/core/data/described.h"
#include "engine/core/values/easing.h"

// A value over time, drawn by an author: keys in order, each with the ease that leads to the next.
// Before the first key and after the last it stays as it is there. As text: "0 0, 0.4 1.2 OutBack, 1 1".
struct CurveKey {
  float time = 0, value = 0;
  Ease ease = Ease::Soft;
  DESCRIBE(time, value, ease)
};

struct Curve {
  std::vector<CurveKey> keys{{0, 0}, {1, 1}};

  static Curve Constant(float value) { return {{{0, value}}}; }

  float At(float time) const;  // 0 without keys
  float Duration() const { return keys.empty() ? 0 : keys.back().time; }

  DESCRIBE(keys)
};

template <>
struct TextForm<Curve> {
  static bool Read(std::string_view text, Curve& curve, TextSource* source);
};
