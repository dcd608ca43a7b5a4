#pragma once
#include "engine/core/values/curve.h"
#include "engine/core/values/values.h"

// Lets a number that is shown glide to its goal, a step each frame: fast while it is far away, and never
// past it.
//
//   _score.GoalValue = total;
//   _label->SetText(ToText(RoundToInt(_score.Update(Clock::Delta()))));
//
// Values that are kept elsewhere take their steps with Interpolate:
//
//   _fillImage->Amount = ValueInterpolator::Interpolate(goal, _fillImage->Amount, Clock::Delta());
class ValueInterpolator {
 public:
  static constexpr float MIN_RATE = 0.2f, RATE_MULT = 4;

  float MinRate = MIN_RATE;    // the least speed, in parts of the goal a second
  float RateMult = RATE_MULT;  // parts of the way that is left, a second
  float GoalValue = 0;
  float CurrentValue = 0;
  Curve EasingCurve = Curve::Constant(1);  // a factor for both speeds, at the way that is left

  float Update(float deltaTime);                  // the new current value
  float LastValue() const { return _lastValue; }  // the current value before the last update

  // Here the least speed counts in units a second.
  static float Interpolate(float intended, float current, float deltaTime, float rateMult = RATE_MULT,
                           float minRate = MIN_RATE);
  static Vector3 Interpolate(Vector3 intended, Vector3 current, float deltaTime, float rateMult = RATE_MULT,
                             float minRate = MIN_RATE);
  // On a ring of this length, the shorter way round.
  static float InterpolateLooped(float intended, float current, float loopMax, float deltaTime,
                                 float rateMult = RATE_MULT, float minRate = MIN_RATE);
  static float WrappedDifference(float difference, float loopMax);  // that shorter way; backwards on a tie

 private:
  float _lastValue = 0;
};
