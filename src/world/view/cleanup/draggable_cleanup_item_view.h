#pragma once
#include "world/view/cleanup/cleanup_item_view.h"

// A mess that can also be picked up and flicked away: it dangles from the finger, and shrinks to nothing as it flies.
class DraggableCleanupItemView : public CleanupItemView, public IDragHandler {
 public:
  Actions OnGrabbed, OnFlicked;

  void OnClick(Touch& touch) override;
  void OnBeginDrag(Touch& touch) override;
  void OnDrag(Touch& touch) override;
  void OnEndDrag(Touch& touch) override;
  void OnFixedUpdate() override;

 private:
  Vector2 _grabOffset, _target, _velocity;
  Vector3 _initialScale;
  float _scale = 1;
  bool _dragged = false, _released = false;

  float _drag = 0.05f, _gravity = 100;
  float _scaleOutSpeed = 2;  // of its size, a second
  DESCRIBE_MORE(CleanupItemView, OnGrabbed, OnFlicked, _drag, _gravity, _scaleOutSpeed)
};
