#pragma once
#include "tools/drive/keeper/visit.h"

// Reads what is new, answers what can be answered and opens the chest of stars, once in a visit.
class Letters : public Activity {
 public:
  using Activity::Activity;
  bool Do() override;

 private:
  bool Answer(const Handle<Object>& row);
};
