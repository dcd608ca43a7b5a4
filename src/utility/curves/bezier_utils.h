#pragma once
#include <array>
#include <cstddef>
#include <cstdint>
#include <functional>
#include <span>
#include <utility>
#include <vector>

#include "engine/core/values/values.h"

// Bezier curves and B-splines through space. All that is sampled leaves out the very first point and
// ends with the last:
//
//   const Vector3 middle = BezierUtils::CalculateQuadraticBezierPoint(0.5f, from, over, to);
//   for (const Vector3 point : BezierUtils::CalculateCubicBezierCurve(a, b, c, d, 20)) ...
namespace BezierUtils {

std::vector<int32_t> PascalsTriangleRow(int32_t row);  // {1, 4, 6, 4, 1} for 4

Vector3 mix(Vector3 a, Vector3 b, float t);

// A point of the curve with any number of control points; a single one gives the zero vector.
Vector3 CalculateBezierPoint(float t, std::span<const Vector3> pts);
// The same point, by mixing neighbours until one is left.
Vector3 MixPoint(float t, std::span<const Vector3> pts);

using CurvePoint = Vector3 (*)(float t, std::span<const Vector3> pts);
std::vector<Vector3> Sample(int32_t segmentNum, const std::function<Vector3(float t)>& curve);

// Functions that take as many control points as a curve of their degree has.
template <class Indices>
struct Forms;
template <std::size_t... Index>
struct Forms<std::index_sequence<Index...>> {
  template <std::size_t>
  using Point = Vector3;

  struct PointAt {  // (t, p0, p1 ...)
    Vector3 operator()(float t, Point<Index>... p) const { return CalculateBezierPoint(t, std::array{p...}); }
  };
  struct MixedPointAt {  // (p0, p1 ..., t)
    Vector3 operator()(Point<Index>... p, float t) const { return MixPoint(t, std::array{p...}); }
  };
  template <CurvePoint At>
  struct Curve {  // (p0, p1 ..., segmentNum)
    std::vector<Vector3> operator()(Point<Index>... p, int32_t segmentNum = 50) const {
      return Sample(segmentNum, [points = std::array{p...}](float t) { return At(t, points); });
    }
  };
};
template <std::size_t Degree>
using OfDegree = Forms<std::make_index_sequence<Degree + 1>>;

inline constexpr OfDegree<1>::PointAt CalculateLinearBezierPoint;
inline constexpr OfDegree<2>::PointAt CalculateQuadraticBezierPoint;
inline constexpr OfDegree<3>::PointAt CalculateCubicBezierPoint;
inline constexpr OfDegree<4>::PointAt CalculateQuarticBezierPoint;
inline constexpr OfDegree<5>::PointAt CalculateQuinticBezierPoint;

inline constexpr OfDegree<2>::MixedPointAt BezierQuadratic;
inline constexpr OfDegree<3>::MixedPointAt BezierCubic;
inline constexpr OfDegree<4>::MixedPointAt BezierQuartic;
inline constexpr OfDegree<5>::MixedPointAt BezierQuintic;
inline constexpr OfDegree<6>::MixedPointAt BezierSextic;
inline constexpr OfDegree<7>::MixedPointAt BezierSeptic;
inline constexpr OfDegree<8>::MixedPointAt BezierOctic;
inline constexpr OfDegree<9>::MixedPointAt BezierNonic;
inline constexpr OfDegree<10>::MixedPointAt BezierDecic;

inline constexpr OfDegree<1>::Curve<CalculateBezierPoint> CalculateLinearBezierCurve;
inline constexpr OfDegree<2>::Curve<CalculateBezierPoint> CalculateQuadraticBezierCurve;
inline constexpr OfDegree<3>::Curve<CalculateBezierPoint> CalculateCubicBezierCurve;
inline constexpr OfDegree<4>::Curve<CalculateBezierPoint> CalculateQuarticBezierCurve;
inline constexpr OfDegree<5>::Curve<CalculateBezierPoint> CalculateQuinticBezierCurve;
std::vector<Vector3> CalculateBezierCurve(std::span<const Vector3> controlPts, int32_t segmentNum = 50);

inline constexpr OfDegree<1>::Curve<MixPoint> LinearBezierCurve;
inline constexpr OfDegree<2>::Curve<MixPoint> QuadraticBezierCurve;
inline constexpr OfDegree<3>::Curve<MixPoint> CubicBezierCurve;
inline constexpr OfDegree<4>::Curve<MixPoint> QuarticBezierCurve;
inline constexpr OfDegree<5>::Curve<MixPoint> QuinticBezierCurve;
inline constexpr OfDegree<6>::Curve<MixPoint> SexticBezierCurve;
inline constexpr OfDegree<7>::Curve<MixPoint> SepticBezierCurve;
inline constexpr OfDegree<8>::Curve<MixPoint> OcticBezierCurve;
inline constexpr OfDegree<9>::Curve<MixPoint> NonicBezierCurve;
inline constexpr OfDegree<10>::Curve<MixPoint> DecicBezierCurve;

// Curves end to end, each beginning with the last point of the one before. Points that don't fill a curve
// are left out.
std::vector<Vector3> CalculateLinearBezierSpline(std::span<const Vector3> controlPoints, int32_t segmentNum = 50);
std::vector<Vector3> CalculateQuadraticBezierSpline(std::span<const Vector3> controlPoints, int32_t segmentNum = 50);
std::vector<Vector3> CalculateCubicBezierSpline(std::span<const Vector3> controlPoints, int32_t segmentNum = 50);

// Rational B-splines. Nip is the basis function of control point i, of degree n over the knots U.
float Nip(int32_t i, int32_t n, std::span<const float> U, float t);
std::vector<float> CalcualteKnotVector(int32_t Degree, int32_t ContolPointCount, bool IsUniform);
Vector3 CalculateRationalBSplinePoint(float t, std::span<const Vector3> pts, std::span<const float> weights,
                                      std::span<const float> knots);
std::vector<Vector3> CalculateRationalBSplineCurve(std::span<const Vector3> controlPts, std::span<const float> weights,
                                                   int32_t segmentNum = 50);

}  // namespace BezierUtils
