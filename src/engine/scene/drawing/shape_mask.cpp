/*
 * Turns a picture into a mask and sets it in the painter's State, where it holds for later
 * components of the same object and for its children. The picture comes from the object in Of, or
 * else from its own, and a SpriteView goes before an Image. The mask is made anew at each drawing,
 * so it follows an object that moves.
 */
#include "engine/scene/drawing/shape_mask.h"

#include <algorithm>

#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/painter.h"
#include "engine/scene/drawing/sprite_view.h"
#include "engine/scene/layout/rect_transform.h"

namespace {

// A plain rectangle that fills from the left uncovers as much as it has filled.
float ShareOfWidth(const Image& image) {
  const bool isBar = image.Kind == ImageKind::Filled && image.From == FillFrom::Left && !image.Picture;
  // An Amount of 0.3 on a bar 200 wide leaves a mask 60 wide; values outside 0 to 1 are clamped.
  return isBar ? std::clamp(image.Amount, 0.f, 1.f) : 1;
}

}  // namespace

Mask ShapeMask::MakeMask() const {
  const Object& object = Of ? *Of : Owner();
  Mask mask{.Place = object.World(), .IsInverse = IsInverse, .Cutoff = Cutoff};
  if (const Handle<SpriteView> view = object.Get<SpriteView>()) {
    mask.Shape = view->Picture.Picture;
    mask.Area = view->LocalBounds();
  } else if (const Handle<Image> image = object.Get<Image>()) {
    mask.Shape = image->Picture.Picture;
    mask.BorderScale = image->BorderScale;
  }
  // The element's rectangle replaces the bounds of a SpriteView, and has to be set before the next
  // line narrows its width.
  if (object.GetRect()) mask.Area = object.GetRect()->GetRect();
  if (const Handle<Image> image = object.Get<Image>()) mask.Area.width *= ShareOfWidth(*image);
  return mask;
}

void ShapeMask::OnDraw(Painter& painter) { painter.State.Mask = painter.List.AddMask(MakeMask()); }
