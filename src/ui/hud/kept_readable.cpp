/*
 * Collects the world bounds of shown marks on lower canvases and lets the free WayBelow work out
 * the distance.
 */
#include "ui/hud/kept_readable.h"

#include <vector>

#include "engine/scene/drawing/canvas.h"
#include "engine/scene/layout/rect_transform.h"
#include "ui/layout/way_below.h"

float KeptReadable::WayBelow(const Rect& area, int32_t order) {
  std::vector<Rect> readable;
  for (const Handle<KeptReadable>& mark : _shown)
    if (mark && Canvas::Of(mark->Owner())->Order < order) readable.push_back(mark->Owner().GetRect()->WorldBounds());
  // Without the :: the name would find this member.
  return ::WayBelow(area, readable);
}
