#pragma once
#include "engine/core/data/described.h"
#include "ui/hud/shown_mark.h"

// Marks a button at the screen's side, so that signs of the world which wait at the edge don't hide under it.
//
//   sign.x += HudCover::WayClear(sign, seen.Center().x);
class HudCover : public ShownMark<HudCover> {
 public:
  // How far an area of the world must move sideways, towards the middle, to be beside all that are shown.
  static float WayClear(const Rect& area, float middle);

 private:
  DESCRIBE()
};
