#pragma once
#include "engine/core/data/described.h"
#include "engine/core/values/values.h"
#include "engine/scene/objects/component.h"

// A circle that closes over its element and opens again: nothing is seen outside it.
class Iris : public Component {
 public:
  float Openness = 1;  // of the way from the middle to the corners
  Color Tint{0, 0, 0, 1};

  void OnDraw(Painter& painter) override;

 private:
  DESCRIBE(Openness, Tint)
};
