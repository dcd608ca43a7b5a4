#pragma once
#include "engine/draw/brush.h"
#include "engine/draw/camera_view.h"
#include "object.h"

// Leads through all that is visible, from the roots down, and gives each component what it needs to
// draw itself:
//
//   void Image::OnDraw(Painter& painter) { painter.MakeBrush(*this, _color).PaintSliced(Rect(), *_sprite); }
//
// What a component changes in Now holds for its object and for all below it.
class Painter {
 public:
  Painter(DrawList& list, const CameraView& view) : List(list), View(view) {}

  void Paint(const Object& object);
  void PaintAll();                                         // all scenes

  Brush MakeBrush(const Component& component, const Color& tint) const;

  // From here on, all below counts as one thing at this place.
  void BeginGroup(const DrawOrder& order);

  DrawList& List;
  const CameraView& View;

  struct Context {
    DrawOrder Order;
    DrawState State;
    float Alpha = 1;
    int32_t Groups = 0;
  } Now;
};
