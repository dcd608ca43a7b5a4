#include "engine/scene/drawing/shape_mask.h"

#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/painter.h"
#include "engine/scene/drawing/sprite_view.h"
#include "engine/scene/layout/rect_transform.h"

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
  if (object.GetRect()) mask.Area = object.GetRect()->GetRect();
  return mask;
}

void ShapeMask::OnDraw(Painter& painter) { painter.State.Mask = painter.List.AddMask(MakeMask()); }
