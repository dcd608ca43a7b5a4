#pragma once
#include "engine/scene/objects/component.h"

// Leaves the lamp on its object out while the better graphics are off.
class LightDisableOnLowPerformance : public Component {
 public:
  void Initialise(Container& container) override;

 private:
  void HandleGraphicsChanged(bool, bool isHigh);
};
