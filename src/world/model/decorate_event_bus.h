#pragma once
#include "engine/core/run/event.h"

// Tells whoever must get out of the way that the player is carrying a piece of furniture.
struct DecorateEventBus {
  Event<> OnAnyFurnitureGrabbed;  // with its first move
  Event<> OnAnyFurnitureReleased;
};
