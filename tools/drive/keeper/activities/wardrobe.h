#pragma once
#include "tools/drive/keeper/visit.h"

// Tries on what a dog has been given to wear.
class Wardrobe : public Activity {
 public:
  using Activity::Activity;
  bool Do() override;
};
