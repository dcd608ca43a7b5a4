#pragma once
#include "engine/scene/layout/rect_transform.h"

// Grows and shrinks with a rectangle, on whose pivot it lies: the hole in the shade around a photo's frame.
class SnapshotMaskFitter : public Component {
 public:
  void OnCreate() override {
    const Vector2 size = _rectTransformToFit->Size();
    _ratio = {Owner().LocalScale().x / size.x, Owner().LocalScale().y / size.y};
  }
  void OnUpdate() override {
    const Vector2 size = _rectTransformToFit->Size();
    Owner().SetLocalScale({size.x * _ratio.x, size.y * _ratio.y, 1});
    Owner().SetLocalPosition(Vector3{});
  }

 private:
  Vector2 _ratio;
  Handle<RectTransform> _rectTransformToFit;
  DESCRIBE(_rectTransformToFit)
};
