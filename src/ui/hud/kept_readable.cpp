#include "ui/hud/kept_readable.h"

#include <algorithm>

#include "engine/scene/drawing/canvas.h"
#include "engine/scene/layout/rect_transform.h"

float KeptReadable::WayBelow(const Rect& area, int32_t order) {
  std::vector<Rect> readable;
  for (const Handle<KeptReadable>& mark : _shown)
    if (mark && Canvas::Of(mark->Owner())->Order < order) readable.push_back(mark->Owner().GetRect()->WorldBounds());
  std::ranges::sort(readable, std::greater{}, &Rect::MaxY);

  Rect moved = area;
  for (const Rect& text : readable)
    if (text.Overlaps(moved)) moved.y = text.y - moved.height;
  return area.y - moved.y;
}
