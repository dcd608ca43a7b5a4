#pragma once
#include "engine/scene/files/references.h"
#include "engine/scene/objects/component.h"
#include "engine/scene/objects/sorting_layer.h"

// A picture that stands in the world:
//
//   <SpriteView Picture="zones:snowman" Order="1700"/>
//   <SpriteView Picture="selection-box" Mode="Sliced" Size="480 340"/>
class SpriteView : public Component {
 public:
  // As large as it is; or at `Size`, stretched between its borders or repeated from its lower left corner.
  enum class DrawMode : int32_t { Simple, Sliced, Tiled };

  SpriteRef Picture;
  DrawMode Mode = DrawMode::Simple;
  Vector2 Size;   // around the picture's pivot
  Vector2 Shift;  // of a tiled pattern, by 1 for a whole picture
  SortingLayer Layer;
  int32_t Order = 0;
  Color Tint;
  float Light = 1;  // how much of the room's light falls on it

  Rect LocalBounds() const;  // around the whole picture, in its object's space

  void Surround(Surroundings& below) const override;  // touches rank it by its order, too
  void OnDraw(Painter& painter) override;

 private:
  DESCRIBE(Picture, Mode, Size, Shift, Layer, Order, Tint, Light)
};
