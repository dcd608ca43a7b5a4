/*
 * Checks the curve, spline and number helpers against values worked out by hand and against each
 * other. The functions are called directly and share no state here but the five constant points.
 * Where a curve can be had in two ways, both are sampled and compared within a tolerance, while
 * results that floats can hold exactly are compared as equal.
 */
#include <gmock/gmock.h>

#include <cmath>

#include "engine/core/log/errors.h"
#include "utility/curves/bezier_utils.h"
#include "utility/curves/catmull_rom_spline.h"
#include "utility/values/math_extensions.h"

namespace {

using namespace BezierUtils;
using testing::ElementsAre;
using testing::Pointwise;

constexpr Vector3 A{0, 0, 1}, B{10, 20, 2}, C{30, -5, 3}, D{40, 8, 4}, E{50, 0, 5};

// The argument is a pair of points, as Pointwise hands it over; each axis may differ by less than
// a thousandth, for the two ways round differently.
MATCHER(IsNear, "") {
  const auto& [a, b] = arg;
  return std::abs(a.x - b.x) < 1e-3f && std::abs(a.y - b.y) < 1e-3f && std::abs(a.z - b.z) < 1e-3f;
}

TEST(BezierUtils, BothWaysToACurveAgree) {
  EXPECT_THAT(CalculateLinearBezierCurve(A, B), Pointwise(IsNear(), LinearBezierCurve(A, B)));
  EXPECT_THAT(CalculateQuadraticBezierCurve(A, B, C), Pointwise(IsNear(), QuadraticBezierCurve(A, B, C)));
  EXPECT_THAT(CalculateCubicBezierCurve(A, B, C, D), Pointwise(IsNear(), CubicBezierCurve(A, B, C, D)));
  EXPECT_THAT(CalculateQuarticBezierCurve(A, B, C, D, E), Pointwise(IsNear(), QuarticBezierCurve(A, B, C, D, E)));
  EXPECT_THAT(CalculateQuinticBezierCurve(A, B, C, D, E, A), Pointwise(IsNear(), QuinticBezierCurve(A, B, C, D, E, A)));
  // Eleven points make a curve of the tenth degree.
  EXPECT_THAT(CalculateBezierCurve(std::vector{A, B, C, D, E, A, B, C, D, E, A}, 20),
              Pointwise(IsNear(), DecicBezierCurve(A, B, C, D, E, A, B, C, D, E, A, 20)));

  // At one half the three points weigh 1/4, 1/2 and 1/4: x is 0.5 + 0.5, y is 1 and z is 4/4.
  // These fractions are exact in binary, so no tolerance is needed.
  EXPECT_EQ(CalculateQuadraticBezierPoint(0.5f, {0, 0, 0}, {1, 2, 0}, {2, 0, 4}), (Vector3{1, 1, 1}));
  EXPECT_EQ(BezierQuadratic({0, 0, 0}, {1, 2, 0}, {2, 0, 4}, 0.5f), (Vector3{1, 1, 1}));
  EXPECT_EQ(CalculateCubicBezierPoint(0, A, B, C, D), A);
  EXPECT_EQ(CalculateCubicBezierPoint(1, A, B, C, D), D);
}

// A count of n gives the points at 1/n, 2/n up to 1, so the end is among them and the start is
// not. Callers who draw the whole curve have to add the start themselves. A count of zero gives
// nothing, and a negative one throws.
TEST(BezierUtils, SamplesLeaveOutTheFirstPoint) {
  EXPECT_THAT(CalculateLinearBezierCurve({0, 0, 0}, {4, 8, 0}, 4),
              ElementsAre(Vector3{1, 2, 0}, Vector3{2, 4, 0}, Vector3{3, 6, 0}, Vector3{4, 8, 0}));
  EXPECT_EQ(CubicBezierCurve(A, B, C, D).size(), 50u);
  EXPECT_TRUE(LinearBezierCurve(A, B, 0).empty());
  EXPECT_THROW(LinearBezierCurve(A, B, -1), OutOfRangeError);
}

// Each piece starts at the last point of the piece before, so a quadratic piece uses up two
// further points and a cubic one three. Points that don't fill a piece are left out: four points
// make one quadratic piece and D is dropped.
TEST(BezierUtils, SplinesShareTheirJoints) {
  const std::vector<Vector3> points = {A, B, C, D, E, A, B};
  const auto spline = [&](auto calculate, std::size_t count) { return calculate(std::span(points).first(count), 2); };
  EXPECT_EQ(spline(CalculateLinearBezierSpline, 3).size(), 4u);
  EXPECT_THAT(spline(CalculateQuadraticBezierSpline, 4),
              Pointwise(IsNear(), CalculateQuadraticBezierCurve(A, B, C, 2)));
  EXPECT_EQ(spline(CalculateQuadraticBezierSpline, 5).size(), 4u);
  // The pieces are A B C D and D E A B with two samples each, so samples 1 and 3 are their ends.
  const auto cubic = spline(CalculateCubicBezierSpline, 7);
  ASSERT_EQ(cubic.size(), 4u);
  EXPECT_EQ(cubic[1], D);
  EXPECT_EQ(cubic[3], B);
  EXPECT_TRUE(spline(CalculateLinearBezierSpline, 1).empty());
  EXPECT_TRUE(spline(CalculateQuadraticBezierSpline, 2).empty());
  EXPECT_TRUE(spline(CalculateCubicBezierSpline, 3).empty());
}

TEST(BezierUtils, KnowsPascalsTriangle) {
  EXPECT_THAT(PascalsTriangleRow(4), ElementsAre(1, 4, 6, 4, 1));
  EXPECT_THAT(PascalsTriangleRow(0), ElementsAre(1));
  // The middle of row 32 fits into 32 bits, but the step to it from its neighbour, 565,722,720
  // times 17 before dividing by 16, does not.
  EXPECT_EQ(PascalsTriangleRow(32)[16], 601'080'390);
  EXPECT_EQ(CalculateBezierPoint(0.5f, std::vector{B}), Vector3());
  EXPECT_THROW(CalculateBezierPoint(0.5f, {}), OutOfRangeError);
}

TEST(BezierUtils, RationalCurvesWithoutWeightsArePlainOnes) {
  const std::vector<Vector3> points = {A, B, C, D};
  const std::vector<float> even(4, 1.f), heavy = {1, 5, 1, 1};
  EXPECT_THAT(CalculateRationalBSplineCurve(points, even, 9), Pointwise(IsNear(), CalculateBezierCurve(points, 9)));
  EXPECT_EQ(CalculateRationalBSplineCurve(points, heavy, 9).back(), D);
  // Sample 2 of 9 is at 1/3, where the points weigh 8, 12, 6 and 1 parts of 27. Plain, y is 218/27
  // or about 8.1; with B counted five times it is 1178/75 or about 15.7.
  EXPECT_GT(CalculateRationalBSplineCurve(points, heavy, 9)[2].y, CalculateBezierCurve(points, 9)[2].y) << "drawn to B";
  // Weights beyond the number of points are ignored, but too few of them throw, as the last line
  // here shows.
  EXPECT_THAT(CalculateRationalBSplineCurve(std::span(points).first(1), even, 2), ElementsAre(A, A));
  // Weights that are all zero divide zero by zero, which gives NaN and no error.
  EXPECT_TRUE(std::isnan(CalculateRationalBSplineCurve(points, std::vector<float>(4), 1)[0].x));
  EXPECT_THROW(CalculateRationalBSplineCurve(points, {}, 1), OutOfRangeError);
}

TEST(BezierUtils, LaysItsKnots) {
  const auto sevenths = [](int32_t i) { return static_cast<float>(i) / 7; };
  // Degree 2 with 5 points needs 5 + 2 + 1 = 8 knots. Three equal knots at each end make the curve
  // start and end on its outer points; the uniform form spreads all eight evenly instead.
  EXPECT_THAT(CalcualteKnotVector(2, 5, false), ElementsAre(0, 0, 0, 1.f / 3, 2.f / 3, 1, 1, 1));
  EXPECT_THAT(CalcualteKnotVector(2, 5, true),
              ElementsAre(0, sevenths(1), sevenths(2), sevenths(3), sevenths(4), sevenths(5), sevenths(6), 1));
  // A degree needs at least one point more than itself, so three points are too few for degree 3.
  EXPECT_TRUE(CalcualteKnotVector(3, 3, true).empty());
  EXPECT_TRUE(CalcualteKnotVector(-1, 0, false).empty());

  const std::vector<float> knots = CalcualteKnotVector(2, 5, false);
  EXPECT_EQ(Nip(0, 2, knots, 0), 1);
  // The end of the range needs care: with knot spans that leave out their upper end, no span would
  // hold 1 and each weight would be 0.
  EXPECT_EQ(Nip(4, 2, knots, 1), 1);
  float sum = 0;
  // The weights at one place add up to 1, so a curve doesn't shift with the position of its
  // points.
  for (int32_t i = 0; i < 5; ++i) sum += Nip(i, 2, knots, 0.4f);
  EXPECT_FLOAT_EQ(sum, 1);
}

TEST(CatmullRomSpline, GoesThroughItsPoints) {
  using namespace CatmullRomSpline;
  const std::vector<Vector2> points = {{0, 0}, {10, 0}, {10, 10}, {0, 10}};
  EXPECT_EQ(CalculateCatmullRomPoint(0, 1, points), points[1]);
  EXPECT_EQ(CalculateCatmullRomPoint(1, 1, points), points[2]);
  // Halfway, the four points weigh -1, 9, 9 and -1 sixteenths: x is 180/16 = 11.25 and y is (90 -
  // 10)/16 = 5.
  EXPECT_EQ(CalculateCatmullRomPoint(0.5f, 1, points), (Vector2{11.25f, 5}));
  EXPECT_EQ(CalculateCatmullRomPoint(1, 3, points), points[3]) << "it ends there";
  EXPECT_EQ(CalculateCatmullRomPoint(1, 3, points, true), points[0]);
  EXPECT_EQ(CalculateCatmullRomPoint(1.f, A, B, C, D), C);
  EXPECT_THROW(CalculateCatmullRomPoint(0, 4, points), OutOfRangeError);

  struct Marker {
    Vector3 Position() const { return {1, 2, 3}; }
  } marker;
  // With one point all four neighbours are clamped to it, so the place between them doesn't
  // matter.
  EXPECT_EQ(CalculateCatmullRomPoint(0.3f, 0, std::vector{&marker}), marker.Position());

  EXPECT_EQ(CatmullRomClampListPos(-1, 5, true), 4);
  EXPECT_EQ(CatmullRomClampListPos(5, 5, true), 0);
  EXPECT_EQ(CatmullRomClampListPos(7, 5, true), 1);
  EXPECT_EQ(CatmullRomClampListPos(-1, 5), 0);
  EXPECT_EQ(CatmullRomClampListPos(9, 5), 4);
}

TEST(MathExtensions, RoundsToSteps) {
  struct Case {
    int32_t num, step, rounded;
  };
  // Halves go away from zero, for negative numbers too, and a step of 0 gives 0 instead of a
  // division by zero.
  for (const auto& [num, step, rounded] :
       {Case{15, 10, 20}, {-15, 10, -20}, {14, 10, 10}, {7, 5, 5}, {12, 5, 10}, {12, 0, 0}})
    EXPECT_EQ(MathExtensions::RoundIntByStep(num, step), rounded) << num << " by " << step;
}

TEST(MathExtensions, MeasuresAndShapes) {
  using namespace MathExtensions;
  EXPECT_FLOAT_EQ(LimitExtreme(2, 100), 90);
  EXPECT_EQ(LimitExtreme(0, 100), 0);
  // The cosine of 90 degrees isn't quite 0 in floats, so the distance is compared and not the
  // points.
  EXPECT_NEAR(Distance(DegreeToVector2(90, 2), {0, 2}), 0, 1e-6);
  EXPECT_NEAR(Distance(GetPointInDirection(2, 180), {-2, 0}), 0, 1e-6);
  EXPECT_TRUE(IsPointInCircle({1, 1}, {0, 0}, 1.5f));
  // This point is exactly 5 away, and the rim doesn't belong to the circle.
  EXPECT_FALSE(IsPointInCircle({3, 4}, {0, 0}, 5));
  EXPECT_FLOAT_EQ(CosAngleBetweenVectors({1, 0}, {3, 3}), std::sqrt(0.5f));
  EXPECT_TRUE(std::isnan(CosAngleBetweenVectors({1, 0}, {0, 0})));

  // Progress outside 0 to 1 is clamped, but within it the value may overshoot the target, as 10.51
  // at one half shows.
  EXPECT_EQ(Spring(0, 10, -1), 0);
  EXPECT_EQ(Spring(0, 10, 2), 10);
  EXPECT_NEAR(Spring(0, 10, 0.5f), 10.51, 0.01);

  // The first number belongs to the highest power: 1·8 + 2·4 + 3·2 + 4 = 26.
  EXPECT_FLOAT_EQ(EvaluateTrinomial(1, 2, 3, 4, 2), 26);
  struct Case {
    float (*weight)(float);
    float at0, atQuarter, at1;
  };
  // The ends alone can't tell these shapes apart, the quarter can. There the low inverse is 1 less
  // the high 0.15625, and the high inverse is 1 less the low 0.34375.
  for (const Case& wanted : {Case{WeightLow, 0, 0.4375f, 1},
                             {WeightHigh, 0, 0.0625f, 1},
                             {WeightLowTri, 0, 0.34375f, 1},
                             {WeightHighTri, 0, 0.15625f, 1},
                             {WeightLowInverseTri, 1, 0.84375f, 0},
                             {WeightHighInverseTri, 1, 0.65625f, 0}}) {
    EXPECT_FLOAT_EQ(wanted.weight(0), wanted.at0);
    EXPECT_FLOAT_EQ(wanted.weight(0.25f), wanted.atQuarter);
    EXPECT_FLOAT_EQ(wanted.weight(1), wanted.at1);
  }
}

}  // namespace
