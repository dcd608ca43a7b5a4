#pragma once
#include <cmath>

#include "engine/core/values/values.h"

// A 2D place, turn and size in one: where a point of a child lies in its parent.
//   x' = a x + c y + tx      y' = b x + d y + ty
struct Affine {
  float a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;

  static Affine Of(Vector2 position, float degrees, Vector2 scale) {
    if (degrees == 0) return {scale.x, 0, 0, scale.y, position.x, position.y};
    const float radians = degrees * 0.017453292519943295f, cosine = std::cos(radians), sine = std::sin(radians);
    return {cosine * scale.x, sine * scale.x, -sine * scale.y, cosine * scale.y, position.x, position.y};
  }

  Vector2 operator*(Vector2 point) const { return {a * point.x + c * point.y + tx, b * point.x + d * point.y + ty}; }
  Vector2 Direction(Vector2 vector) const { return {a * vector.x + c * vector.y, b * vector.x + d * vector.y}; }

  // First the inner place, then this one.
  Affine operator*(const Affine& inner) const {
    const Vector2 x = Direction({inner.a, inner.b}), y = Direction({inner.c, inner.d}),
                  at = *this * Vector2{inner.tx, inner.ty};
    return {x.x, x.y, y.x, y.y, at.x, at.y};
  }

  // Something shrunk to nothing has no way back: all its points are its origin.
  Affine Inverse() const {
    const float determinant = a * d - b * c;
    if (determinant == 0) return {0, 0, 0, 0, 0, 0};
    const float by = 1 / determinant;
    const Affine inverse{d * by, -b * by, -c * by, a * by, 0, 0};
    const Vector2 back = inverse.Direction({tx, ty});
    return {inverse.a, inverse.b, inverse.c, inverse.d, -back.x, -back.y};
  }

  Vector2 Scale() const { return {std::hypot(a, b), std::copysign(std::hypot(c, d), a * d - b * c)}; }
  float Degrees() const { return std::atan2(b, a) * 57.29577951308232f; }
  friend bool operator==(const Affine&, const Affine&) = default;
};
