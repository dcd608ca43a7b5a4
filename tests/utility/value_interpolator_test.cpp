/*
 * Checks how a number or a vector glides towards a goal by a share of the remaining gap that grows
 * with the time passed, without overshooting. The object keeps its current and last values between
 * updates, while the static functions work on their arguments alone.
 */
#include "utility/curves/value_interpolator.h"

#include <gtest/gtest.h>

namespace {

TEST(ValueInterpolator, GlidesToItsGoal) {
  struct Case {
    float goal, current, seconds, wanted;
  };
  // The first row moves by 4 times the gap times the seconds: 100 x 4 x 0.1 = 40. From 999 that
  // would be only 0.004, but the value moves 0.2, so a smallest step applies near the goal. Steps
  // that would pass the goal end on it.
  for (const Case& test : {Case{100, 0, 0.1f, 40},
                           {100, 99.9f, 0.1f, 100},
                           {10, 9.5f, 0.5f, 10},
                           {-50, 0, 0.1f, -20},
                           {1000, 999, 0.001f, 999.2f},
                           {7, 7, 0.1f, 7}}) {
    ValueInterpolator value;
    value.GoalValue = test.goal;
    value.CurrentValue = test.current;
    EXPECT_FLOAT_EQ(value.Update(test.seconds), test.wanted);
    EXPECT_EQ(value.LastValue(), test.current);
  }
  ValueInterpolator halved;
  // The curve scales the step: half of 40 is 20.
  halved.EasingCurve = Curve::Constant(0.5f);
  halved.GoalValue = 100;
  EXPECT_FLOAT_EQ(halved.Update(0.1f), 20);
}

TEST(ValueInterpolator, StepsTowardsATarget) {
  EXPECT_FLOAT_EQ(ValueInterpolator::Interpolate(10, 0, 0.01f), 0.4f);
  EXPECT_FLOAT_EQ(ValueInterpolator::Interpolate(-10, 0, 0.01f), -0.4f);
  // The share would be 0.0004, but so small a gap is closed at once and exactly.
  EXPECT_EQ(ValueInterpolator::Interpolate(0.001f, 0, 0.1f), 0.001f);

  const Vector3 here{1, 2, 3}, there{4, 6, 3};
  EXPECT_EQ(ValueInterpolator::Interpolate(here, here, 0.1f), here);
  EXPECT_EQ(ValueInterpolator::Interpolate(there, here, 1), there);
  // Each axis covers the same share: 1 + 3 x 0.4 = 2.2.
  EXPECT_NEAR(ValueInterpolator::Interpolate(there, here, 0.1f).x, 2.2f, 1e-3);
}

TEST(ValueInterpolator, TakesTheShorterWayRoundALoop) {
  // On a loop of 10, the way from 1 to 9 is 2 backwards, and 0.4 of it leads to 0.2. From 9 to 1
  // it leads forwards to 9.8.
  EXPECT_NEAR(ValueInterpolator::InterpolateLooped(9, 1, 10, 0.1f), 0.2f, 1e-5);
  EXPECT_FLOAT_EQ(ValueInterpolator::InterpolateLooped(1, 9, 10, 0.1f), 9.8f);
  // Both ways are 5 long here, and the tie goes backwards: 1 - 2 = -1, which wraps to 9.
  EXPECT_FLOAT_EQ(ValueInterpolator::InterpolateLooped(6, 1, 10, 0.1f), 9);
}

}  // namespace
