/*
 * Draws a sprite around its pivot, at its own layer and order instead of the inherited ones.
 */
#include "sprite_view.h"

#include "painter.h"

Rect SpriteView::LocalBounds() const {
  if (!Picture) return {};
  // The pivot is a fraction of the size: 4 by 2 with pivot (0.5, 0) spans x from -2 to 2 and y
  // from 0 to 2.
  return {-Picture->Pivot.x * Picture->Size.x, -Picture->Pivot.y * Picture->Size.y, Picture->Size.x, Picture->Size.y};
}

void SpriteView::OnDraw(Painter& painter) {
  if (!Picture) return;
  Brush brush = painter.MakeBrush(*this, Tint);
  // Z isn't replaced, so depth still comes from the objects above.
  brush.Order.Layer = Layer.Index;
  brush.Order.Order = Order;
  brush.State.Light = Light;
  brush.Paint(*Picture);
}
