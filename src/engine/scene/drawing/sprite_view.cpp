#include "engine/scene/drawing/sprite_view.h"

#include "engine/scene/drawing/painter.h"

Rect SpriteView::LocalBounds() const {
  if (!Picture) return {};
  return {-Picture->Pivot.x * Picture->Size.x, -Picture->Pivot.y * Picture->Size.y, Picture->Size.x, Picture->Size.y};
}

void SpriteView::Surround(Surroundings& below) const {
  below.Order.Layer = Layer.Index;
  below.Order.Order = Order;
}

void SpriteView::OnDraw(Painter& painter) {
  if (!Picture) return;
  Brush brush = painter.MakeBrush(*this, Tint);
  brush.State.Light = Light;
  brush.Paint(*Picture);
}
