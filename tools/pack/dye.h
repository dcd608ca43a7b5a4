#pragma once
#include "engine/draw/picture.h"

// A tint only darkens, so blue on a golden biscuit is olive. What the player can colour is therefore also packed in two
// pictures, which lie over each other: the whole of it in pale greys, and what isn't baked, in its own colours.
struct DyeLayers {
  Picture Dough, Trim;
};
DyeLayers SplitForDye(const Picture& picture);
