/*
 * Holds the conversions, colour reading and mixing behind the small value types. Whole numbers go
 * through one clamping template, both colour readers through TryFromHex, and vectors and colours
 * are mixed part by part with the Lerp for floats, which does the clamping.
 */
#include "engine/core/values/values.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <limits>

#include "engine/core/log/errors.h"

namespace {

// Casting a double that doesn't fit is undefined, so the limits are tested first. The highest
// int64_t becomes 2^63 as a double, one too many, which is why equality must stop there as well.
template <class Integer>
Integer Whole(double value) {
  using Limits = std::numeric_limits<Integer>;
  if (std::isnan(value)) return 0;
  if (value >= static_cast<double>(Limits::max())) return Limits::max();
  if (value <= static_cast<double>(Limits::min())) return Limits::min();
  return static_cast<Integer>(value);
}

}  // namespace

int32_t ToInt(double value) { return Whole<int32_t>(value); }
int32_t RoundToInt(double value) { return Whole<int32_t>(std::nearbyint(value)); }
int64_t ToInt64(double value) { return Whole<int64_t>(value); }

std::optional<Color> Color::TryFromHex(std::string_view text) {
  // The comparison counts as 1 or 0, the number of characters to skip.
  const std::string_view digits = text.substr(text.starts_with('#'));
  uint32_t bytes = 0;
  const auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), bytes, 16);
  // Reading stops at the first character that isn't a hex digit, so the end is checked too:
  // "12345G" is refused although it has six characters.
  if (error != std::errc() || end != digits.data() + digits.size() || (digits.size() != 6 && digits.size() != 8))
    return std::nullopt;
  // Six digits move up to make room for a full alpha: 4A2E25 becomes 4A2E25FF.
  if (digits.size() == 6) bytes = bytes << 8 | 0xFF;
  const auto part = [&](int shift) { return static_cast<float>(bytes >> shift & 0xFF) / 255; };
  return Color{part(24), part(16), part(8), part(0)};
}

Color Color::FromHex(std::string_view text) {
  if (const auto color = TryFromHex(text)) return *color;
  throw InvalidDataError("Not a colour: \"" + std::string(text) + "\"");
}

// A text that can't be read leaves the colour as it was.
bool TextForm<Color>::Read(std::string_view text, Color& color, TextSource*) {
  const auto read = Color::TryFromHex(text);
  if (read) color = *read;
  return read.has_value();
}

float Length(Vector2 vector) { return std::hypot(vector.x, vector.y); }
float Distance(Vector2 a, Vector2 b) { return Length(b - a); }

float Lerp(float from, float to, float t) { return from + (to - from) * std::clamp(t, 0.f, 1.f); }
Vector2 Lerp(Vector2 from, Vector2 to, float t) { return {Lerp(from.x, to.x, t), Lerp(from.y, to.y, t)}; }
Vector3 Lerp(Vector3 from, Vector3 to, float t) {
  return {Lerp(from.x, to.x, t), Lerp(from.y, to.y, t), Lerp(from.z, to.z, t)};
}
Color Lerp(Color from, Color to, float t) {
  return {Lerp(from.r, to.r, t), Lerp(from.g, to.g, t), Lerp(from.b, to.b, t), Lerp(from.a, to.a, t)};
}
