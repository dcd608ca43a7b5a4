#pragma once
#include "engine/scene/files/references.h"
#include "engine/scene/objects/component.h"
#include "engine/scene/objects/sorting_layer.h"

// A picture that stands in the world:
//
//   <SpriteView Picture="zones:snowman" Order="1700"/>
class SpriteView : public Component {
 public:
  SpriteRef Picture;
  SortingLayer Layer;
  int32_t Order = 0;
  Color Tint;
  float Light = 1;  // how much of the room's light falls on it

  Rect LocalBounds() const;  // around the whole picture, in its object's space

  void Surround(Surroundings& below) const override;  // touches rank it by its order, too
  void OnDraw(Painter& painter) override;

 private:
  DESCRIBE(Picture, Layer, Order, Tint, Light)
};
