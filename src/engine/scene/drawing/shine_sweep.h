#pragma once
#include "engine/core/data/described.h"
#include "engine/scene/objects/component.h"

// A band of light that crosses what follows it on its object, and all below, again and again.
class ShineSweep : public Component {
 public:
  float Amount = 1;  // 0: none
  float Period = 3;  // from one to the next
  float Duration = 0.8f;

  void OnDraw(Painter& painter) override;

 private:
  DESCRIBE(Amount, Period, Duration)
};
