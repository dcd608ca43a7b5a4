/*
 * While logging is on, turns the pointer's position into a grid cell and logs the cell when it
 * differs from the last one.
 */
#include "debug/aids/debugging_map_feedback.h"

#include "engine/scene/touch/touch.h"
#include "world/controller/coordinate_calculator.h"

void DebuggingMapFeedback::Initialise(Container& container) {
  _coordinateCalculator = &container.Get<CoordinateCalculator>();
}

void DebuggingMapFeedback::OnUpdate() {
  if (Touches::WentDown("C") && !Touches::Selected()) isLogging = !isLogging;
  // A pointer that hasn't moved stops here, before the conversion.
  if (!isLogging || std::exchange(_lastPointer, Touches::Pointer()) == Touches::Pointer()) return;
  const Vector2Int cell = _coordinateCalculator->ScreenToGridPosition(_lastPointer);
  if (std::exchange(_lastCell, cell) != cell) Log::Plain(Format("CoordPosition:({0}, {1})", {cell.x, cell.y}));
}
