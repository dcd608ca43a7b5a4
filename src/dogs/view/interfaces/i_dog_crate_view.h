#pragma once
#include "engine/core/values/values.h"
#include "ui/i_view.h"

class DogModel;

// The crate in which a newcomer waits for its story.
struct IDogCrateView : virtual IView {
  Event<DogModel&> OnStoryRequested;  // it was tapped
  Event<Vector2> OnMoveRequested;     // its sign was tapped at the screen's edge: where the crate stands

  virtual void SetTouchable(bool isTouchable) = 0;  // when not, touches pass through the crate and its sign
};
