/*
 * Moves values toward a goal by the greater of a least step and one proportional to the distance
 * left, capped at that distance so that they land on the goal. Update keeps its state in the
 * object, the static functions take theirs from the caller, and both use StepOf.
 */
#include "utility/curves/value_interpolator.h"

#include <algorithm>
#include <cmath>

namespace {

// How far to go of a way, by the greater of two speeds.
float StepOf(float distance, float least, float proportional) {
  return std::min(std::abs(distance), std::max(least, proportional));
}

float SignedStep(float distance, float deltaTime, float rateMult, float minRate) {
  return std::copysign(StepOf(distance, deltaTime * minRate, std::abs(distance) * deltaTime * rateMult), distance);
}

}  // namespace

float ValueInterpolator::Update(float deltaTime) {
  const float left = GoalValue - CurrentValue, ease = EasingCurve.At(left);
  // With a goal of 100, 50 left, 0.1 seconds and the default rates, the least step is 2 and the
  // proportional one 20, so 20 is taken.
  const float step = StepOf(left, MinRate * deltaTime * GoalValue * ease, std::abs(left) * deltaTime * RateMult * ease);
  _lastValue = CurrentValue;
  return CurrentValue += left < 0 ? -step : step;
}

float ValueInterpolator::Interpolate(float intended, float current, float deltaTime, float rateMult, float minRate) {
  return current + SignedStep(intended - current, deltaTime, rateMult, minRate);
}

Vector3 ValueInterpolator::Interpolate(Vector3 intended, Vector3 current, float deltaTime, float rateMult,
                                       float minRate) {
  const Vector3 way = intended - current;
  const float distance = std::sqrt(way.x * way.x + way.y * way.y + way.z * way.z) + 0.001f;  // never zero
  const float share = SignedStep(distance, deltaTime, rateMult, minRate) / distance;
  return current + way * share;
}

float ValueInterpolator::InterpolateLooped(float intended, float current, float loopMax, float deltaTime,
                                           float rateMult, float minRate) {
  const float way = WrappedDifference(intended - current, loopMax);
  // Adding loopMax lifts a sum just below 0 back into the ring before fmod.
  return std::fmod(current + SignedStep(way, deltaTime, rateMult, minRate) + loopMax, loopMax);
}

float ValueInterpolator::WrappedDifference(float difference, float loopMax) {
  // On a ring of 360, a difference of 350 gives down -10 and up 350, so the way is -10.
  const float down = std::fmod(difference - loopMax, loopMax), up = std::fmod(down + loopMax, loopMax);
  return std::abs(down) > std::abs(up) ? up : down;
}
