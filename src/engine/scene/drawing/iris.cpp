#include "engine/scene/drawing/iris.h"

#include "engine/scene/drawing/painter.h"
#include "engine/scene/layout/rect_transform.h"

void Iris::OnDraw(Painter& painter) {
  const Rect rect = Owner().GetRect()->GetRect();
  const float reach = Length({rect.width, rect.height}) / 2;
  painter.MakeBrush(*this, Tint).PaintOutside(rect.Center(), reach * Openness, reach);
}
