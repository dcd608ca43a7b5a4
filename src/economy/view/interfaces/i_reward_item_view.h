#pragma once
#include "engine/core/run/task.h"
#include "ui/i_view.h"

class Object;

// One line of the reward window.
struct IRewardItemView : virtual IView {
  virtual Task Animate() = 0;
  virtual void SetParent(Object& parent) = 0;
  virtual void ShowDouble() = 0;  // it has been paid a second time
};
