#pragma once
#include "engine/scene/layout/rect_transform.h"

// Hangs a rectangle on its parent's edges. `top` leads inwards; `left` and `right` both lead to the right,
// so that a panel which fills its parent moves out of sight by its own width as both.
namespace RectTransformPositionExtensions {

RectTransform& ExpandRectFull(RectTransform& rect, float bottom = 0, float left = 0, float top = 0, float right = 0);
RectTransform& ExpandRectTop(RectTransform& rect, float left, float top, float right, float height);
RectTransform& ExpandRectBottom(RectTransform& rect, float left, float height, float right);  // also at the top edge
RectTransform& ExpandRectMiddle(RectTransform& rect, float left, float right);                // keeps its height

}  // namespace RectTransformPositionExtensions
