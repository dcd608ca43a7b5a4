/*
 * Maps p - 1 through p + 2 onto real elements; length must be at least 1.
 */
#include "utility/curves/catmull_rom_spline.h"

#include <algorithm>

int32_t CatmullRomSpline::CatmullRomClampListPos(int32_t pos, int32_t length, bool loop) {
  if (!loop) return std::clamp(pos, 0, length - 1);
  if (pos < 0) return length - 1;
  return pos < length ? pos : pos == length ? 0 : 1;
}
