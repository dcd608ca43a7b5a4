#pragma once
#include <cstdint>
#include <vector>

#include "engine/core/values/values.h"

// Letters are kept as pictures of how far each point lies from their edge. From one such picture a
// letter is drawn at any size, and grown or blurred for outlines and shadows.
namespace DistanceField {

constexpr float Reach = 8;  // pixels on either side of the edge that are told apart

struct Line {
  Vector2 from, to;
};

// The shape that closed lines enclose, one byte for each pixel: 128 on the edge, more inside. Rows from
// the top; the lines' y is up.
std::vector<uint8_t> Draw(const std::vector<Line>& edge, int32_t width, int32_t height);

}  // namespace DistanceField
