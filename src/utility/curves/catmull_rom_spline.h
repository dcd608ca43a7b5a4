#pragma once
#include <cstdint>
#include <ranges>

#include "engine/core/log/errors.h"
#include "engine/core/values/values.h"

// A smooth way through control points, 2D or 3D, or through objects in a scene:
//
//   marker.SetPosition(CatmullRomSpline::CalculateCatmullRomPoint(share, step, _controlPoints));
namespace CatmullRomSpline {

// Between p1, at 0, and p2, at 1.
template <class Point>
Point CalculateCatmullRomPoint(float t, Point p0, Point p1, Point p2, Point p3) {
  return (p1 * 2 + (p2 - p0) * t + (p0 * 2 - p1 * 5 + p2 * 4 - p3) * (t * t) +
          (p1 * 3 - p0 - p2 * 3 + p3) * (t * t * t)) *
         0.5f;
}

// A neighbour's index: round a loop, or the last one there is.
int32_t CatmullRomClampListPos(int32_t pos, int32_t length, bool loop = false);

// Between the control points p and p + 1.
template <std::ranges::random_access_range List>
auto CalculateCatmullRomPoint(float t, int32_t p, const List& controlPointsList, bool loop = false) {
  const auto length = static_cast<int32_t>(std::ranges::size(controlPointsList));
  if (p < 0 || p >= length) throw OutOfRangeError("index");
  const auto at = [&](int32_t pos) {
    const auto& point = controlPointsList[CatmullRomClampListPos(pos, length, loop)];
    if constexpr (requires { point->Position(); })
      return point->Position();
    else
      return point;
  };
  return CalculateCatmullRomPoint(t, at(p - 1), at(p), at(p + 1), at(p + 2));
}

}  // namespace CatmullRomSpline
