#pragma once
#include <string_view>

#include "engine/scene/drawing/canvas.h"
#include "engine/scene/layout/rect_transform.h"

// Places of rectangles compared and converted. A world position is the same on every canvas of one camera.
namespace RectTransformExtensions {

void Resize(RectTransform& rect, const Rect& area);  // hangs it on these parts of the screen, given in pixels
void SetRight(RectTransform& rect, float right);     // its margin in the parent

// The direct child of that name which has a rectangle, or a new one.
RectTransform& FindOrBuildPanel(Object& parent, std::string_view childName);

Vector2 CanvaslessLossyScale(const RectTransform& rect);  // up to its canvas
Rect ToScreenSpaceRect(const RectTransform& rect);        // in the world, around its position

// The anchored position that puts one rectangle where another is.
Vector2 TransformAnchoredPositionOnSameCanvas(const RectTransform& to, const RectTransform& from);
// The same share of another canvas, from its middle.
Vector2 GetPositionOnOtherCanvas(const RectTransform& rect, const RectTransform& parentCanvas,
                                 const RectTransform& targetCanvas);
// The place in the world that looks the same through the other canvas's camera.
Vector3 TransformPositionToOtherCanvas(const RectTransform& rect, const Canvas& originalCanvas,
                                       const Canvas& targetCanvas);

}  // namespace RectTransformExtensions
