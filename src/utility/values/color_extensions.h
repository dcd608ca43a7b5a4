#pragma once
#include <algorithm>
#include <string>

#include "engine/core/values/values.h"

namespace ColorExtensions {

// Whether two colours are the same to a 256th in each channel.
inline bool IsApproximately(const Color& color, const Color& colorToCompare) {
  const auto isSame = [](float a, float b) { return RoundToInt(a * 256) == RoundToInt(b * 256); };
  return isSame(color.r, colorToCompare.r) && isSame(color.g, colorToCompare.g) && isSame(color.b, colorToCompare.b) &&
         isSame(color.a, colorToCompare.a);
}

inline std::string ToHex(const Color& color) {  // "4A2E25", without its alpha
  std::string hex;
  for (const float channel : {color.r, color.g, color.b}) {
    const int32_t value = std::clamp(RoundToInt(channel * 255), 0, 255);
    for (const int32_t digit : {value / 16, value % 16}) hex += "0123456789ABCDEF"[digit];
  }
  return hex;
}

}  // namespace ColorExtensions
