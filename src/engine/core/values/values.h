#pragma once
#include <cstdint>

#include "engine/core/data/described.h"

// The small values that everything is made of: 2D and 3D vectors, rectangles, colours.

struct Vector2 {
  float x = 0, y = 0;
  friend bool operator==(const Vector2&, const Vector2&) = default;
  DESCRIBE(x, y)
};
struct Vector3 {
  float x = 0, y = 0, z = 0;
  friend bool operator==(const Vector3&, const Vector3&) = default;
  operator Vector2() const { return {x, y}; }
  DESCRIBE(x, y, z)
};
struct Vector2Int {
  int32_t x = 0, y = 0;
  friend bool operator==(const Vector2Int&, const Vector2Int&) = default;
  DESCRIBE_AS("m_X", x, "m_Y", y)
};
struct Color {
  float r = 1, g = 1, b = 1, a = 1;
  friend bool operator==(const Color&, const Color&) = default;
  Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
  static std::optional<Color> TryFromHex(std::string_view text);  // "4A2E25", "#4A2E25" or with two digits of alpha
  static Color FromHex(std::string_view text);                    // throws InvalidDataError
  DESCRIBE(r, g, b, a)
};
template <>
struct TextForm<Color> {
  static bool Read(std::string_view text, Color& color, TextSource* source);
};

struct Rect {
  float x = 0, y = 0, width = 0, height = 0;  // x and y: the lower left corner
  friend bool operator==(const Rect&, const Rect&) = default;
  float MaxX() const { return x + width; }
  float MaxY() const { return y + height; }
  Vector2 Center() const { return {x + width / 2, y + height / 2}; }
  bool Contains(Vector2 point) const { return point.x >= x && point.x < MaxX() && point.y >= y && point.y < MaxY(); }
  bool Overlaps(const Rect& other) const {
    return x < other.MaxX() && other.x < MaxX() && y < other.MaxY() && other.y < MaxY();
  }
  DESCRIBE(x, y, width, height)
};

inline Vector2 operator+(Vector2 a, Vector2 b) { return {a.x + b.x, a.y + b.y}; }
inline Vector2 operator-(Vector2 a, Vector2 b) { return {a.x - b.x, a.y - b.y}; }
inline Vector2 operator*(Vector2 a, float by) { return {a.x * by, a.y * by}; }
inline Vector3 operator+(Vector3 a, Vector3 b) { return {a.x + b.x, a.y + b.y, a.z + b.z}; }
inline Vector3 operator-(Vector3 a, Vector3 b) { return {a.x - b.x, a.y - b.y, a.z - b.z}; }
inline Vector3 operator*(Vector3 a, float by) { return {a.x * by, a.y * by, a.z * by}; }
float Length(Vector2 vector);
float Distance(Vector2 a, Vector2 b);

// Mixes two values; t is clamped to [0, 1].
float Lerp(float from, float to, float t);
Vector2 Lerp(Vector2 from, Vector2 to, float t);
Vector3 Lerp(Vector3 from, Vector3 to, float t);
Color Lerp(Color from, Color to, float t);

// The one way from a float to a whole number: stops at the limits; not-a-number is 0.
int32_t ToInt(double value);       // towards zero
int32_t RoundToInt(double value);  // halves to the even neighbour
int64_t ToInt64(double value);
