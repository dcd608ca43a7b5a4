#pragma once
#include "engine/core/values.h"

namespace ColorExtensions {

// Whether two colours are the same to a 256th in each channel.
inline bool IsApproximately(const Color& color, const Color& colorToCompare) {
  const auto isSame = [](float a, float b) { return RoundToInt(a * 256) == RoundToInt(b * 256); };
  return isSame(color.r, colorToCompare.r) && isSame(color.g, colorToCompare.g) && isSame(color.b, colorToCompare.b) &&
         isSame(color.a, colorToCompare.a);
}

}  // namespace ColorExtensions
