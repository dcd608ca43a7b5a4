/*
 * Checks easing at its ends and at known points, then curves read from text: values between keys,
 * beyond the ends and at a jump, and texts that are refused.
 */
#include "engine/core/values/curve.h"

#include <gtest/gtest.h>

namespace {

TEST(Ease, StartsAndEndsWhereItShould) {
  for (int32_t ease = 0; ease <= static_cast<int32_t>(Ease::Hold); ++ease) {
    const auto kind = static_cast<Ease>(ease);
    EXPECT_EQ(Eased(kind, 0), 0) << ease;
    EXPECT_EQ(Eased(kind, 1), 1) << ease;
    EXPECT_NEAR(Eased(kind, 1e-4f), 0, 2e-3) << ease;
    // Hold is left out, since it jumps to 1 only at the very end.
    if (kind != Ease::Hold) EXPECT_NEAR(Eased(kind, 1 - 1e-4f), 1, 2e-3) << ease;
  }
  EXPECT_LT(Eased(Ease::InBack, 0.3f), 0);
  EXPECT_GT(Eased(Ease::OutBack, 0.7f), 1);
  EXPECT_GT(Eased(Ease::OutElastic, 0.15f), 1);
  EXPECT_FLOAT_EQ(Eased(Ease::OutQuad, 0.5f), 0.75f);
  // 4 * 0.25^3 = 0.0625.
  EXPECT_FLOAT_EQ(Eased(Ease::InOutCubic, 0.25f), 0.0625f);
}

TEST(Curve, GoesFromKeyToKeyAndStaysAtItsEnds) {
  Curve curve;
  EXPECT_FLOAT_EQ(curve.At(0.5f), 0.5f);
  // A key's ease governs the stretch behind it. At time 3, halfway from 2 to 4, OutQuad has
  // covered 0.75 of the fall from 20, which leaves 5.
  ASSERT_TRUE(ReadText("1 10 Linear, 2 20 OutQuad, 4 0", curve));
  EXPECT_EQ(curve.Duration(), 4);
  for (const auto& [time, value] : {std::pair{-1.f, 10.f}, {1, 10}, {1.5f, 15}, {2, 20}, {3, 5}, {4, 0}, {9, 0}})
    EXPECT_FLOAT_EQ(curve.At(time), value) << time;
  EXPECT_EQ(Curve::Constant(3).At(7), 3);

  // Of two keys at one time, the later rules from that time on.
  ASSERT_TRUE(ReadText("0 1 Linear, 1 2, 1 5, 2 5", curve));  // a jump
  EXPECT_FLOAT_EQ(curve.At(0.999f), 1.999f);
  EXPECT_EQ(curve.At(1), 5);
}

TEST(Curve, RefusesWhatIsNoCurve) {
  Curve curve;
  for (const char* text : {"", "1", "0 0, 1", "0 0 Sideways, 1 1", "1 0, 0 1", "0 0 Linear 1"})
    EXPECT_FALSE(ReadText(text, curve)) << text;
}

}  // namespace
