/*
 * Computes points on Bezier curves and rational B-splines. A Bezier point comes either from a sum
 * with binomial coefficients or from repeated mixing of neighbours. Sample turns a function of t
 * into a row of points, and the curves and splines here go through it. A B-spline point is an
 * average of the control points, weighted by Nip over a knot vector. No state is kept between
 * calls.
 */
#include "utility/curves/bezier_utils.h"

#include <algorithm>
#include <cmath>

#include "engine/core/log/errors.h"

namespace BezierUtils {

namespace {

std::vector<Vector3> Spline(std::size_t degree, std::span<const Vector3> controlPoints, int32_t segmentNum) {
  std::vector<Vector3> spline;
  // Neighbouring pieces share a point. With degree 3 and 7 points they start at 0 and 3; 6 + 3
  // isn't below 7, so the loop ends. segmentNum counts for each piece, so 50 gives 100 points
  // here.
  for (std::size_t first = 0; first + degree < controlPoints.size(); first += degree) {
    const auto piece = controlPoints.subspan(first, degree + 1);
    const auto points = Sample(segmentNum, [piece](float t) { return CalculateBezierPoint(t, piece); });
    spline.insert(spline.end(), points.begin(), points.end());
  }
  return spline;
}

}  // namespace

std::vector<int32_t> PascalsTriangleRow(int32_t row) {
  std::vector<int32_t> coefficients = {1};
  // The division leaves no remainder, as the product is the next coefficient times k + 1. Row 4
  // runs 1, 1*4/1 = 4, 4*3/2 = 6, 6*2/3 = 4, 4*1/4 = 1. The product is taken in 64 bits because it
  // can outgrow the result.
  for (int32_t k = 0; k < row; ++k)
    coefficients.push_back(static_cast<int32_t>(int64_t{coefficients[k]} * (row - k) / (k + 1)));
  return coefficients;
}

Vector3 mix(Vector3 a, Vector3 b, float t) { return a * (1 - t) + b * t; }

Vector3 CalculateBezierPoint(float t, std::span<const Vector3> pts) {
  if (pts.empty()) throw OutOfRangeError("index");
  if (pts.size() == 1) return {};
  const auto n = static_cast<int32_t>(pts.size()) - 1;
  const std::vector<int32_t> coefficients = PascalsTriangleRow(n);
  Vector3 point;
  // std::pow(0, 0) is 1, so t = 0 gives the first control point and t = 1 the last.
  for (int32_t k = 0; k <= n; ++k)
    point = point + pts[k] * (static_cast<float>(coefficients[k]) * std::pow(1 - t, static_cast<float>(n - k)) *
                              std::pow(t, static_cast<float>(k)));
  return point;
}

Vector3 MixPoint(float t, std::span<const Vector3> pts) {
  if (pts.empty()) throw OutOfRangeError("index");
  std::vector<Vector3> mixed(pts.begin(), pts.end());
  // Going upwards, mixed[i + 1] is still unmixed when it is read. At t = 0.5 the values 0, 2, 4
  // become 1, 3 and then 2. A single point comes back as it is.
  for (; mixed.size() > 1; mixed.pop_back())
    for (std::size_t i = 0; i + 1 < mixed.size(); ++i) mixed[i] = mix(mixed[i], mixed[i + 1], t);
  return mixed.front();
}

std::vector<Vector3> Sample(int32_t segmentNum, const std::function<Vector3(float t)>& curve) {
  if (segmentNum < 0) throw OutOfRangeError("segmentNum");
  std::vector<Vector3> points;
  // Starts at 1 so that joined pieces don't repeat their shared point: 4 segments give t = 0.25,
  // 0.5, 0.75 and 1. With 0 segments nothing is divided and the list is empty.
  for (int32_t i = 1; i <= segmentNum; ++i)
    points.push_back(curve(static_cast<float>(i) / static_cast<float>(segmentNum)));
  return points;
}

std::vector<Vector3> CalculateBezierCurve(std::span<const Vector3> controlPts, int32_t segmentNum) {
  return Sample(segmentNum, [controlPts](float t) { return CalculateBezierPoint(t, controlPts); });
}

std::vector<Vector3> CalculateLinearBezierSpline(std::span<const Vector3> controlPoints, int32_t segmentNum) {
  return Spline(1, controlPoints, segmentNum);
}
std::vector<Vector3> CalculateQuadraticBezierSpline(std::span<const Vector3> controlPoints, int32_t segmentNum) {
  return Spline(2, controlPoints, segmentNum);
}
std::vector<Vector3> CalculateCubicBezierSpline(std::span<const Vector3> controlPoints, int32_t segmentNum) {
  return Spline(3, controlPoints, segmentNum);
}

float Nip(int32_t i, int32_t n, std::span<const float> U, float t) {
  const auto m = static_cast<int32_t>(U.size()) - 1;
  if (i < 0 || n < 0 || i + n + 1 > m) throw OutOfRangeError("i");
  // The spans below leave out their upper end, so at the last knot every function would be 0 and
  // the weighted average would divide by 0.
  if ((i == 0 && t == U[0]) || (i == m - n - 1 && t == U[m])) return 1;
  if (t < U[i] || t >= U[i + n + 1]) return 0;
  std::vector<float> N(n + 1);
  // Degree 0: 1 for the span that holds t, 0 for the others. Each round of k then raises the
  // degree by one, in place.
  for (int32_t j = 0; j <= n; ++j) N[j] = t >= U[i + j] && t < U[i + j + 1] ? 1 : 0;
  for (int32_t k = 1; k <= n; ++k) {
    // saved carries the left-hand term to the next j. Testing for 0 first avoids dividing by the
    // zero width of repeated knots. For knots 0, 0, 1, 1 with i = 0, n = 1 and t = 0.25, N starts
    // as 0, 1 and ends with N[0] = 0.75.
    float saved = N[0] == 0 ? 0 : (t - U[i]) * N[0] / (U[i + k] - U[i]);
    for (int32_t j = 0; j <= n - k; ++j) {
      const float left = U[i + j + 1], right = U[i + j + k + 1];
      if (N[j + 1] == 0) {
        N[j] = std::exchange(saved, 0.f);
      } else {
        const float share = N[j + 1] / (right - left);
        N[j] = saved + (right - t) * share;
        saved = (t - left) * share;
      }
    }
  }
  return N[0];
}

std::vector<float> CalcualteKnotVector(int32_t Degree, int32_t ContolPointCount, bool IsUniform) {
  // The test for 0 matters when Degree is -1, which CalculateRationalBSplineCurve passes for an
  // empty list.
  if (ContolPointCount < Degree + 1 || ContolPointCount == 0) return {};
  const int32_t count = ContolPointCount + Degree;
  std::vector<float> knots(count + 1);
  for (int32_t i = 1; i <= count; ++i) {
    // Not uniform means that the end knots repeat: degree 2 with 4 points gives 0, 0, 0, 0.5, 1,
    // 1, 1. Uniform gives i / 6 instead.
    const int32_t part = IsUniform ? i : i - Degree, whole = IsUniform ? count : ContolPointCount - Degree;
    knots[i] = part >= whole ? 1 : std::max(0.f, static_cast<float>(part) / static_cast<float>(whole));
  }
  return knots;
}

Vector3 CalculateRationalBSplinePoint(float t, std::span<const Vector3> pts, std::span<const float> weights,
                                      std::span<const float> knots) {
  if (weights.size() < pts.size()) throw OutOfRangeError("weights");
  const auto count = static_cast<int32_t>(pts.size());
  Vector3 sum;
  float denominator = 0;
  for (int32_t i = 0; i < count; ++i) {
    // The degree is fixed at count - 1, so knots must hold at least 2 * count values or Nip
    // throws.
    const float share = Nip(i, count - 1, knots, t) * weights[i];
    sum = sum + pts[i] * share;
    denominator += share;
  }
  // Dividing by the sum of shares makes only the ratio of weights count. With two points, basis
  // values 0.75 and 0.25 and weights 1 and 3, both shares are 0.75 and the result lies halfway.
  return count == 0 ? Vector3() : Vector3{sum.x / denominator, sum.y / denominator, sum.z / denominator};
}

std::vector<Vector3> CalculateRationalBSplineCurve(std::span<const Vector3> controlPts, std::span<const float> weights,
                                                   int32_t segmentNum) {
  const auto count = static_cast<int32_t>(controlPts.size());
  // At this degree there are no inner knots: 3 points give 0, 0, 0, 1, 1, 1, so each control point
  // affects the whole curve.
  const std::vector<float> knots = CalcualteKnotVector(count - 1, count, false);
  return Sample(segmentNum, [&](float t) { return CalculateRationalBSplinePoint(t, controlPts, weights, knots); });
}

}  // namespace BezierUtils
