#pragma once
#include "engine/core/described.h"
#include "engine/scene/objects/component.h"

// Lets its children slide to their places in a column, so that the request cards close up when one has gone.
class LiveStreamRequestPositioner : public Component {
 public:
  float Spacing = 1;  // upwards

  void OnUpdate() override;

 private:
  DESCRIBE(Spacing)
};
