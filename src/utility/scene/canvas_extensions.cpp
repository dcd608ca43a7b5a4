/*
 * Converts world positions to canvas positions by way of the main camera's viewport, and can hold
 * them within the canvas.
 */
#include "utility/scene/canvas_extensions.h"

#include <algorithm>

namespace CanvasExtensions {

Vector2 WorldPointToCanvasPoint(const Canvas& canvas, Vector2 worldPoint) {
  const Vector2 seen = Camera::Main()->View().WorldToViewport(worldPoint), size = canvas.Size();
  // A viewport x of 0.75 on a canvas 800 wide gives 200.
  return {(seen.x - 0.5f) * size.x, (seen.y - 0.5f) * size.y};
}

Vector2 GetPositionOnCanvas(const Object& object, const Canvas& canvas, bool clamped) {
  const Vector2 point = WorldPointToCanvasPoint(canvas, object.Position());
  if (!clamped) return point;
  const Vector2 edge = canvas.Size() * 0.5f;
  // Limits the object's position, not its outline.
  return {std::clamp(point.x, -edge.x, edge.x), std::clamp(point.y, -edge.y, edge.y)};
}

}  // namespace CanvasExtensions
