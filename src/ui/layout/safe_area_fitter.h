#pragma once
#include "engine/scene/objects/component.h"

// Keeps its element within the part of the screen that no notch or round corner hides. The element's margins
// stay as they are.
class SafeAreaFitter : public Component {
 public:
  void OnCreate() override { Refresh(); }
  void Refresh();

 private:
  Rect _lastSafeArea;
  DESCRIBE()
  CALLABLE(&SafeAreaFitter::Refresh)
};
