/*
 * Draws a picture around its pivot in the world. Surround sets layer and order before the object's
 * components draw, so the brush already carries them.
 */
#include "engine/scene/drawing/sprite_view.h"

#include "engine/scene/drawing/painter.h"

Rect SpriteView::LocalBounds() const {
  if (!Picture) return {};
  const Vector2 size = Mode == DrawMode::Simple ? Picture->Size : Size;
  // The pivot is a share of the size: 0.5 and 0 on 100 x 80 put the lower left corner at -50, 0.
  return {-Picture->Pivot.x * size.x, -Picture->Pivot.y * size.y, size.x, size.y};
}

void SpriteView::Surround(Surroundings& below) const {
  below.Order.Layer = Layer.Index;
  below.Order.Order = Order;
}

void SpriteView::OnDraw(Painter& painter) {
  if (!Picture) return;
  Brush brush = painter.MakeBrush(*this, Tint);
  // Set on the brush's own copy of the state, so children don't take this light over.
  brush.State.Light = Light;
  switch (Mode) {
    case DrawMode::Simple:
      return brush.Paint(*Picture);
    case DrawMode::Sliced:
      return brush.PaintSliced(LocalBounds(), *Picture);
    case DrawMode::Tiled:
      return brush.PaintTiled(LocalBounds(), *Picture, Shift);
  }
}
