#pragma once
#include "engine/core/data/described.h"
#include "engine/core/values/values.h"
#include "engine/scene/objects/component.h"

// Moves or swells its element a little and back, again and again: a badge that wants to be seen, a
// thought that floats. Its place stays what it is.
class Sway : public Component {
 public:
  Vector2 Shift;
  float Growth = 0;  // 0.1: a tenth larger
  float Duration = 1, Period = 1;

  void OnUpdate() override;

 private:
  DESCRIBE(Shift, Growth, Duration, Period)
};
