#pragma once
#include "engine/draw/brush.h"
#include "engine/draw/camera_view.h"
#include "engine/scene/objects/object.h"
#include "engine/scene/objects/surroundings.h"

// Leads through all that is visible, from the roots down, and gives each component what it needs to
// draw itself:
//
//   void Image::OnDraw(Painter& painter) { painter.MakeBrush(*this, _color).PaintSliced(Area(), *_sprite); }
class Painter {
 public:
  Painter(DrawList& list, const CameraView& view) : List(list), View(view) { List.Layers = Now.Seen = view.Layers; }

  void PaintAll();  // all scenes
  void Paint(const Object& object);

  Brush MakeBrush(const Component& component, const Color& tint) const;

  DrawList& List;
  const CameraView& View;

  // What holds for the object being drawn; a component may set its own mask or shine for all below.
  Surroundings Now;
  DrawState State;
};
