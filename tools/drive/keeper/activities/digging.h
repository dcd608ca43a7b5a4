#pragma once
#include "tools/drive/keeper/visit.h"

// The lucky dig in the garden: one for a video each day, and more as long as they cost few gems.
class Digging : public Activity {
 public:
  using Activity::Activity;
  bool Do() override;

 private:
  static bool IsWorthAWalk();
};
