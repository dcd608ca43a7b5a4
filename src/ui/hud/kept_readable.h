#pragma once
#include "engine/core/data/described.h"
#include "ui/hud/shown_mark.h"

// Marks what has to stay readable at the top of the screen, such as a window's title and tabs: notices stand below it.
class KeptReadable : public ShownMark<KeptReadable> {
 public:
  // How far an area of the world must move down to hide none of them. What lies on a canvas of this order or above
  // can't be hidden.
  static float WayBelow(const Rect& area, int32_t order);

 private:
  DESCRIBE()
};
