#pragma once
#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/touch/touch.h"

// The handle at the lower right corner of a photo's frame, which makes it larger and smaller.
class SnapshotFrameCornerDragger : public Component, public IDragHandler {
 public:
  void OnBeginDrag(Touch& touch) override { _oldDragPoint = PointOf(touch); }
  void OnDrag(Touch& touch) override;

 private:
  Vector2 PointOf(const Touch& touch) const;  // in the canvas's units
  bool IsInsideBounds() const;

  Vector2 _oldDragPoint;

  Handle<RectTransform> _parentRectTransform, _bounds;
  float _edgeBuffer = 70;  // in the world's units
  DESCRIBE(_parentRectTransform, _bounds, _edgeBuffer)
};
