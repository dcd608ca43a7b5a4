#pragma once
#include <cstdint>

#include "engine/core/values/values.h"

namespace MathExtensions {

float LimitExtreme(float value, float maximum);     // from 0 towards the maximum, which it never reaches
int32_t RoundIntByStep(int32_t num, int32_t step);  // to the nearest multiple, halves away from zero

// Directions count counterclockwise from the right.
inline Vector2 ToVector2(Vector2Int cell) { return {static_cast<float>(cell.x), static_cast<float>(cell.y)}; }
Vector2 RadianToVector2(float radian, float length = 1);
Vector2 DegreeToVector2(float degree, float length = 1);
inline Vector2 GetPointInDirection(float length, float degree) { return DegreeToVector2(degree, length); }

bool IsPointInCircle(Vector2 point, Vector2 origin, float radius);  // not on its edge
float CosAngleBetweenVectors(Vector2 a, Vector2 b);                 // not a number for a vector without length

float Spring(float from, float to, float time);  // overshoots and settles, while the time goes from 0 to 1

inline float EvaluateBinomial(float a, float b, float c, float x) { return a * x * x + b * x + c; }
inline float EvaluateTrinomial(float a, float b, float c, float d, float x) {
  return a * x * x * x + b * x * x + c * x + d;
}

// Curves from 0 to 1 (the inverse ones from 1 to 0) that favour low or high values.
inline float WeightLow(float x) { return EvaluateBinomial(-1, 2, 0, x); }
inline float WeightHigh(float x) { return x * x; }
inline float WeightLowTri(float x) { return EvaluateTrinomial(2, -3, 2, 0, x); }
inline float WeightHighTri(float x) { return EvaluateTrinomial(-2, 3, 0, 0, x); }
inline float WeightLowInverseTri(float x) { return EvaluateTrinomial(2, -3, 0, 1, x); }
inline float WeightHighInverseTri(float x) { return EvaluateTrinomial(-2, 3, -2, 1, x); }

}  // namespace MathExtensions
