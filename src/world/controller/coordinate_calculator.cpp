/*
 * Converts between cells, world and screen by chaining two steps: the camera maps between world
 * and screen, and the sheared grid between world and cells.
 */
#include "world/controller/coordinate_calculator.h"

#include <cmath>

#include "content/tables/constants_manager.h"
#include "world/model/map_manager.h"
#include "world/view/interfaces/i_camera_dragger.h"

CoordinateCalculator::CoordinateCalculator(Container& container)
    : _mapManager(container.Get<MapManager>()),
      _constantsManager(container.Get<ConstantsManager>()),
      _cameraDragger(container.Get<ICameraDragger>()) {}

Vector2 CoordinateCalculator::GetGridCellSize() const { return _constantsManager.Display.GridPixelSize(); }

// The middle of a cell's rectangle as it would be without the shear.
Vector2 CoordinateCalculator::CoordToWorldPosition(Vector2Int cell, bool offsetToCentre) const {
  const Vector2 corner = _mapManager.GetWorldPosition({static_cast<float>(cell.x), static_cast<float>(cell.y)});
  return offsetToCentre ? corner + GetGridCellHalfSize() : corner;
}

// Undoes the shear before dividing: with cells of 100 by 50, the point (260, 80) gives x = 180 /
// 100 and y = 80 / 50, so cell (1, 1). Rounding down instead of towards zero puts -0.5 in cell -1,
// not in 0. The cell size must not be zero, so the constants have to be there.
Vector2Int CoordinateCalculator::WorldToCoordinatePosition(Vector2 world) const {
  const Vector2 size = GetGridCellSize();
  return {ToInt(std::floor((world.x - world.y) / size.x)), ToInt(std::floor(world.y / size.y))};
}

Vector2 CoordinateCalculator::ScreenToWorldPosition(Vector2 screen) const {
  return _cameraDragger.ScreenToWorldPosition(screen);
}
Vector2 CoordinateCalculator::WorldToScreenPosition(Vector2 world) const {
  return _cameraDragger.WorldToScreenPosition(world);
}
Vector2Int CoordinateCalculator::ScreenToGridPosition(Vector2 screen) const {
  return WorldToCoordinatePosition(ScreenToWorldPosition(screen));
}
Vector2 CoordinateCalculator::CoordToScreenPosition(Vector2Int cell, bool offsetToCentre) const {
  return WorldToScreenPosition(CoordToWorldPosition(cell, offsetToCentre));
}
