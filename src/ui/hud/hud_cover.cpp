/*
 * Takes the longest of the sideways shifts that the overlapping covers ask for.
 */
#include "ui/hud/hud_cover.h"

#include <cmath>

#include "engine/scene/layout/rect_transform.h"

float HudCover::WayClear(const Rect& area, float middle) {
  float longest = 0;
  for (const Handle<HudCover>& cover : _shown) {
    if (!cover) continue;
    const Rect covered = cover->Owner().GetRect()->WorldBounds();
    if (!covered.Overlaps(area)) continue;
    // A cover right of the middle pushes left: its edge at 900 and the area's at 950 give -50.
    const float way = covered.Center().x > middle ? covered.x - area.MaxX() : covered.MaxX() - area.x;
    if (std::abs(way) > std::abs(longest)) longest = way;
  }
  return longest;
}
