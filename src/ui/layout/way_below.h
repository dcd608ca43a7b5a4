#pragma once
#include <algorithm>
#include <functional>
#include <span>

#include "engine/core/values/values.h"

// How far an area must move down to lie below all of these that are in its way. Sorts them.
//
//   sign.y -= WayBelow(sign, faces);
inline float WayBelow(const Rect& area, std::span<Rect> others) {
  std::ranges::sort(others, std::greater{}, &Rect::MaxY);
  Rect moved = area;
  for (const Rect& other : others)
    if (other.Overlaps(moved)) moved.y = other.y - moved.height;
  return area.y - moved.y;
}
