#pragma once
#include "engine/scene/drawing/canvas.h"

namespace CanvasExtensions {

// Where the main camera sees a point of the world, in the canvas's own lengths from its middle.
Vector2 WorldPointToCanvasPoint(const Canvas& canvas, Vector2 worldPoint);

// The same for an object; clamped, it stays on the canvas.
Vector2 GetPositionOnCanvas(const Object& object, const Canvas& canvas, bool clamped = false);

}  // namespace CanvasExtensions
