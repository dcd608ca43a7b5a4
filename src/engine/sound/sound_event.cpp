/*
 * Reads a gain from pairs of x and gain, which must be sorted by x; fewer than two numbers give 1.
 */
#include "engine/sound/sound_event.h"

#include <cmath>

float SoundCurve::At(float x) const {
  for (std::size_t i = 0; i + 1 < Points.size(); i += 2) {
    if (x > Points[i]) continue;
    if (i == 0) return Points[1];
    return std::lerp(Points[i - 1], Points[i + 1], (x - Points[i - 2]) / (Points[i] - Points[i - 2]));
  }
  return Points.size() < 2 ? 1 : Points.back();
}
