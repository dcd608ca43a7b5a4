#pragma once
#include "engine/core/data/described.h"
#include "ui/hud/shown_mark.h"

// Marks a dog that looks over a window's edge, so that the line of help doesn't hide its head.
class WindowDog : public ShownMark<WindowDog> {
  DESCRIBE()
};
