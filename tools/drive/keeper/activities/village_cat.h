#pragma once
#include "tools/drive/keeper/visit.h"

// Stops the cat that passes every few hours, and watches a video for its present.
class VillageCat : public Activity {
 public:
  using Activity::Activity;
  bool Do() override;
};
