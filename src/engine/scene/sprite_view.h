#pragma once
#include "component.h"
#include "engine/draw/sprite.h"
#include "sorting_layer.h"

// A picture that stands in the world.
class SpriteView : public Component {
 public:
  std::shared_ptr<const Sprite> Picture;
  SortingLayer Layer;
  int32_t Order = 0;
  Color Tint;
  float Light = 1;                                         // how much of the room's light falls on it

  Rect LocalBounds() const;                                // around the whole picture, in its object's space

  void OnDraw(Painter& painter) override;

 private:
  DESCRIBE(Layer, Order, Tint, Light)
};
