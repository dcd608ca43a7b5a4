#pragma once
#include <cstdint>
#include <string>

#include "engine/core/values/values.h"

// A cell of a grid.
struct GridPosition : Vector2Int {
  constexpr GridPosition() = default;
  constexpr GridPosition(int32_t x, int32_t y) : Vector2Int{x, y} {}
  constexpr GridPosition(Vector2Int cell) : Vector2Int(cell) {}

  GridPosition AddDelta(int32_t deltaX, int32_t deltaY) const { return {x + deltaX, y + deltaY}; }
  float GetDeltaDist(GridPosition dest) const;  // in cells, also over corners
  std::string ToString() const;                 // "(3,-1)"
};
