#pragma once
#include "engine/scene/objects/component.h"

// Makes a thing in the world touchable: a rectangle in its object's space.
class TouchBox : public Component, public ITouchable {
 public:
  Rect Area;
  bool IsTouchedAt(Vector2 world) const override;

 private:
  DESCRIBE(Area)
};
