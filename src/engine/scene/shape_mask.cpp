/*
 * Takes a mask's shape from the picture of the object in Of, or of its own when that is empty, and
 * hands it over while drawing.
 */
#include "shape_mask.h"

#include "image.h"
#include "painter.h"
#include "rect_transform.h"
#include "sprite_view.h"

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
  // A layout rectangle overrules the sprite's bounds from above; for an Image it is the only
  // source of the area.
  if (object.GetRect()) mask.Area = object.GetRect()->GetRect();
  return mask;
}

void ShapeMask::OnDraw(Painter& painter) { painter.State.Mask = painter.List.AddMask(MakeMask()); }
