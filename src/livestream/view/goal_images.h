#pragma once
#include <vector>

#include "engine/scene/objects/object.h"

// The star on a prize, which tells the goal that wins it. There is none for a goal beyond the images.
inline void ShowGoalImage(const std::vector<Handle<Object>>& goalImages, int32_t goalIndex) {
  for (int32_t i = 0; i < std::ssize(goalImages); ++i) goalImages[i]->SetActive(i == goalIndex);
}
