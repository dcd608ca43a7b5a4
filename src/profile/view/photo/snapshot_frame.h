#pragma once
#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/touch/touch.h"

// The frame of a photo: follows a finger, and creeps back into its bounds when it is let go. Its pivot is its upper
// left corner.
class SnapshotFrame : public Component, public IDragHandler {
 public:
  void OnBeginDrag(Touch& touch) override;
  void OnDrag(Touch& touch) override;
  void OnEndDrag(Touch&) override { _isBeingDragged = false; }
  void OnUpdate() override;

 private:
  Vector2 _dragOffset;  // where it is held
  bool _isBeingDragged = false;

  Handle<RectTransform> _bounds;
  float _returnSpeed = 0.2f;               // of the way back, in each frame
  float _edgeBuffer = 75, _threshold = 5;  // in the world's units
  DESCRIBE(_bounds, _returnSpeed, _edgeBuffer, _threshold)
};
