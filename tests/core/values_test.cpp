/*
 * Checks the limits of the small value types: number conversion, hex colours, mixing, and the
 * edges of rectangles.
 */
#include "engine/core/values/values.h"

#include <gmock/gmock.h>

#include <limits>

#include "engine/core/log/errors.h"

namespace {

TEST(Values, TurnFractionsIntoWholeNumbersWithinTheirLimits) {
  constexpr double nan = std::numeric_limits<double>::quiet_NaN(), infinity = std::numeric_limits<double>::infinity();
  EXPECT_EQ(ToInt(-2.9), -2);
  // Casting NaN or a number out of range to int is undefined in C++, so the conversion has to give
  // 0 or the nearest limit instead.
  EXPECT_EQ(ToInt(nan), 0);
  EXPECT_EQ(ToInt(infinity), 2147483647);
  EXPECT_EQ(ToInt(-1e300), -2147483647 - 1);
  // Halves go to the even neighbour.
  EXPECT_EQ(RoundToInt(2.5), 2);
  EXPECT_EQ(RoundToInt(3.5), 4);
  EXPECT_EQ(RoundToInt(-0.5), 0);
  EXPECT_EQ(ToInt64(9.3e18), std::numeric_limits<int64_t>::max());
}

TEST(Values, ReadColours) {
  // The fourth pair is the alpha, 80 in hex being 128 of 255; without it a colour is opaque.
  EXPECT_EQ(Color::FromHex("#FF000080"), (Color{1, 0, 0, 128 / 255.f}));
  EXPECT_EQ(Color::FromHex("0000ff"), (Color{0, 0, 1, 1}));
  // The signs are there because a general number parser would accept them.
  for (const char* text : {"", "#", "#12345", "#1234567", "#GG0000", "-12345", "+12345"})
    EXPECT_THROW(Color::FromHex(text), InvalidDataError) << text;
}

TEST(Values, MixWithinBothEnds) {
  EXPECT_EQ(Lerp(2, 4, 0.5f), 3);
  EXPECT_EQ(Lerp(2, 4, 7), 4);
  EXPECT_EQ(Lerp(Color{0, 0, 0, 0}, Color{1, 1, 1, 1}, -1), (Color{0, 0, 0, 0}));
}

TEST(Rect, HoldsItsLowerAndLeftEdges) {
  const Rect rect{0, 0, 2, 2};
  EXPECT_TRUE(rect.Contains({0, 0}));
  EXPECT_FALSE(rect.Contains({2, 0}));
  EXPECT_TRUE(rect.Overlaps({1, 1, 5, 5}));
  EXPECT_FALSE(rect.Overlaps({2, 0, 1, 1})) << "edges that touch";
}

}  // namespace
