/*
 * Measures the distance between cells over diagonals and prints a cell.
 */
#include "utility/navigation/grid_position.h"

#include <algorithm>
#include <cstdlib>
#include <numbers>

#include "engine/core/data/text.h"

float GridPosition::GetDeltaDist(GridPosition dest) const {
  // For 3 by 5 cells: three diagonals and two straight steps, about 6.24.
  const auto [shorter, longer] = std::minmax({std::abs(x - dest.x), std::abs(y - dest.y)});
  return std::numbers::sqrt2_v<float> * static_cast<float>(shorter) + static_cast<float>(longer - shorter);
}

std::string GridPosition::ToString() const { return Format("({0},{1})", {x, y}); }
