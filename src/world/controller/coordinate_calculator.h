#pragma once
#include "engine/core/run/container.h"
#include "engine/core/values/values.h"

class ConstantsManager;
class MapManager;
struct ICameraDragger;

// Converts between the cells of a zone, the world and the screen. Each row of cells lies one row's height further
// to the right than the one before it. Only once the constants are imported.
class CoordinateCalculator : public Tracked {
 public:
  explicit CoordinateCalculator(Container& container);

  Vector2 CoordToWorldPosition(Vector2Int cell, bool offsetToCentre = false) const;
  Vector2Int WorldToCoordinatePosition(Vector2 world) const;
  Vector2 GetGridCellSize() const;
  Vector2 GetGridCellHalfSize() const { return GetGridCellSize() * 0.5f; }

  Vector2 ScreenToWorldPosition(Vector2 screen) const;
  Vector2 WorldToScreenPosition(Vector2 world) const;
  Vector2Int ScreenToGridPosition(Vector2 screen) const;
  Vector2 CoordToScreenPosition(Vector2Int cell, bool offsetToCentre = false) const;

 private:
  const MapManager& _mapManager;
  const ConstantsManager& _constantsManager;
  const ICameraDragger& _cameraDragger;
};
