#pragma once
#include <vector>

#include "engine/scene/files/references.h"
#include "engine/scene/layout/rect_transform.h"

// Puts the stars of a stream's goals along its score bar; the last one stands at the end.
class LiveStreamGoalPositioner : public Component {
 public:
  void SetGoals(const std::vector<int32_t>& goals);

 private:
  Handle<RectTransform> _fillRect;
  std::vector<Handle<RectTransform>> _goalTransforms;
  DESCRIBE(_fillRect, _goalTransforms)
};
