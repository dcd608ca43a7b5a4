/*
 * Small formulas for limits, rounding, directions and easing, which keep no state.
 */
#include "utility/values/math_extensions.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace MathExtensions {

// Nears the maximum without a hard stop: 0 gives 0, and 2 gives 0.9 of it.
float LimitExtreme(float value, float maximum) { return (1 - std::pow(10.f, -0.5f * value)) * maximum; }

int32_t RoundIntByStep(int32_t num, int32_t step) {
  if (step == 0) return 0;
  // Division cuts towards zero, so the half takes the number's sign: by steps of 5, 8 becomes 10
  // and -8 becomes -10.
  const int64_t half = num >= 0 ? step / 2 : -(step / 2);
  return static_cast<int32_t>((num + half) / step * step);
}

Vector2 RadianToVector2(float radian, float length) { return Vector2{std::cos(radian), std::sin(radian)} * length; }
Vector2 DegreeToVector2(float degree, float length) { return RadianToVector2(degree * 0.017453292f, length); }

bool IsPointInCircle(Vector2 point, Vector2 origin, float radius) {
  const Vector2 way = point - origin;
  return way.x * way.x + way.y * way.y < radius * radius;
}

float CosAngleBetweenVectors(Vector2 a, Vector2 b) { return (a.x * b.x + a.y * b.y) / (Length(a) * Length(b)); }

float Spring(float from, float to, float time) {
  time = std::clamp(time, 0.f, 1.f);
  const float left = 1 - time;
  const float swing = std::sin(time * std::numbers::pi_v<float> * (0.2f + 2.5f * time * time * time));
  // Starts at from and ends at to, but overshoots between: halfway through it is at about 1.05 of
  // the way.
  return from + (to - from) * (swing * std::pow(left, 2.2f) + time) * (1 + 1.2f * left);
}

}  // namespace MathExtensions
