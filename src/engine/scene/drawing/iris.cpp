/*
 * Paints Tint outside a circle around the element's middle, whose radius is Openness times half
 * the diagonal; at 0 or less it covers the whole rectangle.
 */
#include "engine/scene/drawing/iris.h"

#include "engine/scene/drawing/painter.h"
#include "engine/scene/layout/rect_transform.h"

void Iris::OnDraw(Painter& painter) {
  const Rect rect = Owner().GetRect()->GetRect();
  const float reach = Length({rect.width, rect.height}) / 2;
  const Brush brush = painter.MakeBrush(*this, Tint);
  if (Openness > 0) return brush.PaintOutside(rect.Center(), reach * Openness, reach);
  brush.PaintRectangle(rect);
  // The brush's alpha includes that of the groups above, so a half faded iris hides nothing.
  if (brush.Tint.a == 1) painter.List.HideBelow();
}
