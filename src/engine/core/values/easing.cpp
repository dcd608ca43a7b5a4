/*
 * Turns a share of the time into a share of the way, with one formula for each kind of ease.
 * Cubic, Back and Elastic are written for the start of a movement; Turned and Halves derive the
 * forms for the end and for both sides from them. The two ends are settled before a formula is
 * chosen.
 */
#include "engine/core/values/easing.h"

#include <cmath>
#include <numbers>

namespace {

constexpr float Overshoot = 1.70158f;  // a tenth of the way

float Cubic(float t) { return t * t * t; }
float Back(float t, float overshoot) { return t * t * ((overshoot + 1) * t - overshoot); }
float Elastic(float t) {
  constexpr float period = 0.3f;
  return -std::exp2(10 * (t - 1)) * std::sin((t - 1 - period / 4) * 2 * std::numbers::pi_v<float> / period);
}

// Runs the function backwards from the end: with Cubic, 0.5 gives 1 - 0.125 = 0.875.
template <class Function>
float Turned(float t, Function function) {
  return 1 - function(1 - t);
}
template <class Function>
float Halves(float t, Function function) {
  return t < 0.5f ? function(2 * t) / 2 : 1 - function(2 - 2 * t) / 2;
}

}  // namespace

float Eased(Ease ease, float t) {
  // Written as a negation so that not-a-number gives 0 too. Elastic needs the fixed end, as it
  // gives about -0.0005 at 0.
  if (!(t > 0)) return 0;
  if (t >= 1) return 1;
  switch (ease) {
    case Ease::OutQuad:
      return t * (2 - t);
    case Ease::InQuad:
      return t * t;
    case Ease::InOutQuad:
      return Halves(t, [](float half) { return half * half; });
    case Ease::Linear:
      return t;
    case Ease::InCubic:
      return Cubic(t);
    case Ease::OutCubic:
      return Turned(t, Cubic);
    case Ease::InOutCubic:
      return Halves(t, Cubic);
    case Ease::InBack:
      return Back(t, Overshoot);
    case Ease::OutBack:
      return Turned(t, [](float rest) { return Back(rest, Overshoot); });
    case Ease::InOutBack:
      return Halves(t, [](float half) { return Back(half, Overshoot * 1.525f); });
    case Ease::InElastic:
      return Elastic(t);
    case Ease::OutElastic:
      return Turned(t, Elastic);
    case Ease::Soft:
      return t * t * (3 - 2 * t);
    case Ease::Hold:
      return 0;
  }
  return t;
}
