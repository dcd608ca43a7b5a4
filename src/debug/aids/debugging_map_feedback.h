#pragma once
#include "engine/scene/objects/object.h"

class CoordinateCalculator;

// After the key C, logs each cell that the pointer comes to.
class DebuggingMapFeedback : public Component {
 public:
  void Initialise(Container& container) override;
  void OnUpdate() override;

 private:
  Maybe<CoordinateCalculator> _coordinateCalculator;
  bool isLogging = false;
  Vector2 _lastPointer;
  Vector2Int _lastCell;
};
