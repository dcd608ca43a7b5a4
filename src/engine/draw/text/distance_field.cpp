/*
 * Turns an outline into a distance field in two steps. Each line first lowers the squared
 * distances of the pixels around it and marks where it crosses the pixel rows. Then a walk along
 * each row sums the marks, which tells inside from outside and gives the distance its sign. The
 * sum is right only if the lines are closed.
 */
#include "engine/draw/text/distance_field.h"

#include <algorithm>
#include <cmath>

namespace {

using DistanceField::Line;
using DistanceField::Reach;

// Squared distances to the nearest line, for the pixels near enough to matter.
void Approach(std::vector<float>& squares, int32_t width, int32_t height, const Line& line) {
  const Vector2 way = line.to - line.from;
  // A line without length gets 0 here instead of a division by zero, and counts as a point.
  const float length = way.x * way.x + way.y * way.y, by = length > 0 ? 1 / length : 0;
  const auto first = [](float a, float b) {
    return std::max(0, static_cast<int32_t>(std::floor(std::min(a, b) - Reach)));
  };
  const auto end = [](float a, float b, int32_t limit) {
    return std::min(limit, static_cast<int32_t>(std::ceil(std::max(a, b) + Reach)));
  };
  const int32_t left = first(line.from.x, line.to.x), right = end(line.from.x, line.to.x, width);
  for (int32_t y = first(line.from.y, line.to.y); y < end(line.from.y, line.to.y, height); ++y) {
    float* const row = squares.data() + std::size_t(y) * width;
    const float up = static_cast<float>(y) + 0.5f - line.from.y;
    for (int32_t x = left; x < right; ++x) {
      // Where the pixel's centre falls along the line: 0 at its beginning, 1 at its end. Beyond
      // these the end itself is nearest.
      const float across = static_cast<float>(x) + 0.5f - line.from.x, at = (across * way.x + up * way.y) * by;
      const float nearest = at < 0 ? 0 : at > 1 ? 1 : at;
      const float dx = across - nearest * way.x, dy = up - nearest * way.y, square = dx * dx + dy * dy;
      row[x] = square < row[x] ? square : row[x];
    }
  }
}

// How often the lines go around each pixel: changes at the pixel from which on they count.
void CountTurns(std::vector<int8_t>& turns, int32_t width, int32_t height, const Line& line) {
  const bool isRising = line.to.y > line.from.y;
  const Vector2 low = isRising ? line.from : line.to, high = isRising ? line.to : line.from;
  // A row counts if its centre lies from low.y up to, but not including, high.y, so a corner
  // shared by two rising lines isn't counted twice: 1.5 to 3.5 takes rows 1 and 2, and the next
  // line begins with row 3. A level line takes none, which also keeps the division below from
  // zero.
  const int32_t first = std::max(0, static_cast<int32_t>(std::ceil(low.y - 0.5f))),
                end = std::min(height, static_cast<int32_t>(std::ceil(high.y - 0.5f)));
  for (int32_t y = first; y < end; ++y) {
    const float x = low.x + (high.x - low.x) * (static_cast<float>(y) + 0.5f - low.y) / (high.y - low.y);
    // A crossing left of the picture still counts, from column 0 on; one beyond the right side
    // changes nothing.
    const int32_t from = std::max(0, static_cast<int32_t>(std::ceil(x - 0.5f)));
    if (from < width) turns[std::size_t(y) * width + from] += isRising ? 1 : -1;
  }
}

}  // namespace

std::vector<uint8_t> DistanceField::Draw(const std::vector<Line>& edge, int32_t width, int32_t height) {
  const std::size_t size = std::size_t(width) * height;
  // Pixels that no line comes near keep this, and end as 0 or 255.
  std::vector<float> squares(size, Reach * Reach);
  std::vector<int8_t> turns(size);
  for (const Line& line : edge) {
    Approach(squares, width, height, line);
    CountTurns(turns, width, height, line);
  }
  std::vector<uint8_t> field(size);
  for (int32_t y = 0; y < height; ++y) {
    uint8_t* const row = field.data() + std::size_t(height - 1 - y) * width;
    int around = 0;
    for (int32_t x = 0; x < width; ++x) {
      const std::size_t pixel = std::size_t(y) * width + x;
      around += turns[pixel];
      // Any count but 0 is inside, whichever way the lines run.
      const float distance = std::sqrt(squares[pixel]) * (around != 0 ? 1.f : -1.f);
      // 16 steps for each pixel of distance: 2 pixels inside give 160, 2 outside 96. The full
      // reach inside would be 256, hence the clamp.
      row[x] = static_cast<uint8_t>(std::clamp(128 + distance * 128 / Reach, 0.f, 255.f));
    }
  }
  return field;
}
