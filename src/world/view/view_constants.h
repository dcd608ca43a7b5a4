#pragma once
#include <cstdint>

#include "engine/core/values/values.h"

// What stands nearer covers what stands further back: the draw order of everything on a zone's grid.
namespace ViewConstants {

inline constexpr int32_t PixelsPerX = 40, PixelsPerY = 100;
inline constexpr int32_t LayerSplitter = 2;  // leaves a place between two neighbours for the parts of one thing

// Decides between things on one cell.
enum class FurnitureRenderOrder : int32_t {
  Rug = 1,
  Cleanup = 10,
  Furniture = 1000,
  Dog = 1001,
  Furniture2Layer = 1005
};

// A piece of furniture counts as standing in the middle of its back row (FurnitureLocation::SortPosition).
inline int32_t CalcSortOrder(Vector2Int cell, FurnitureRenderOrder baseOrder) {
  const auto order = static_cast<uint32_t>(baseOrder) + PixelsPerX * static_cast<uint32_t>(cell.x) -
                     PixelsPerY * static_cast<uint32_t>(cell.y);
  return static_cast<int32_t>(LayerSplitter * order);
}

}  // namespace ViewConstants
