#pragma once
#include "engine/scene/files/references.h"

// Lets a clip do what the scene file says, in one step.
class AnimationEventBridge : public Component {
 public:
  Actions FiredEvent;
  void FireEvent() { FiredEvent(); }

 private:
  DESCRIBE(FiredEvent)
  CALLABLE(&AnimationEventBridge::FireEvent)
};
