/*
 * Sets anchors and offsets together through Expand, which also resets the scale, so that the
 * result doesn't depend on the anchors from before.
 */
#include "utility/scene/rect_transform_position_extensions.h"

namespace RectTransformPositionExtensions {

namespace {

RectTransform& Expand(RectTransform& rect, Vector2 anchorMin, Vector2 anchorMax, Vector2 offsetMin, Vector2 offsetMax) {
  rect.Owner().SetLocalScale(Vector3{1, 1, 0});
  rect.SetAnchors(anchorMin, anchorMax);
  rect.SetOffsets(offsetMin, offsetMax);
  return rect;
}

}  // namespace

RectTransform& ExpandRectFull(RectTransform& rect, float bottom, float left, float top, float right) {
  return Expand(rect, {0, 0}, {1, 1}, {left, bottom}, {right, -top});
}
RectTransform& ExpandRectTop(RectTransform& rect, float left, float top, float right, float height) {
  // Both anchors lie on the top edge, where down is negative: top 10 and height 50 give offsets of
  // -60 and -10, whatever the parent's height.
  return Expand(rect, {0, 1}, {1, 1}, {left, -top - height}, {right, -top});
}
RectTransform& ExpandRectBottom(RectTransform& rect, float left, float height, float right) {
  return ExpandRectTop(rect, left, 0, right, height);
}
RectTransform& ExpandRectMiddle(RectTransform& rect, float left, float right) {
  return Expand(rect, {0, 0.5f}, {1, 0.5f}, {left, rect.OffsetMin().y}, {right, rect.OffsetMax().y});
}

}  // namespace RectTransformPositionExtensions
