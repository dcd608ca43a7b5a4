#pragma once
#include "engine/core/data/described.h"
#include "engine/scene/objects/component.h"

// Lets its children slide to their places in a column, so that the request cards close up when one has gone.
class LiveStreamRequestPositioner : public Component {
 public:
  float Spacing = 1;  // upwards

  void PlaceLast() const;  // a new child begins right after the one before it, wherever that is on its way

  void OnUpdate() override;

 private:
  DESCRIBE(Spacing)
};
