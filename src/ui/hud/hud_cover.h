#pragma once
#include "engine/core/data/described.h"
#include "ui/hud/shown_mark.h"

// Marks a button at the screen's side, so that signs of the world which wait at the edge don't hide under it.
//
//   sign.x += HudCover::WayClear(sign, seen.Center().x);
class HudCover : public ShownMark<HudCover> {
  DESCRIBE()
};
