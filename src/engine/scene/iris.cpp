/*
 * Half the rectangle's diagonal, 25 for 30 by 40, is the distance from centre to corners; Openness
 * scales the first radius up to it.
 */
#include "iris.h"

#include "painter.h"
#include "rect_transform.h"

void Iris::OnDraw(Painter& painter) {
  const Rect rect = Owner().GetRect()->GetRect();
  const float reach = Length({rect.width, rect.height}) / 2;
  painter.MakeBrush(*this, Tint).PaintOutside(rect.Center(), reach * Openness, reach);
}
