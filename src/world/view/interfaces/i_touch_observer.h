#pragma once
#include "engine/core/run/event.h"
#include "engine/core/values/values.h"

// One finger anywhere on the screen, whatever it is on; two at once begin nothing. Places are in pixels. It is told
// in the frame's update, after the presses, clicks and drags of that frame.
struct ITouchObserver {
  virtual ~ITouchObserver() = default;

  Event<Vector2> OnTouchDown, OnTouchMove, OnTouchUp;

  virtual void CancelDragging() = 0;  // no more moves of this touch; its end is still told
};
