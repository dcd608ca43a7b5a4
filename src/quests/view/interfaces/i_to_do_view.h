#pragma once
#include <memory>

#include "ui/i_view.h"

struct TaskInstance;

// A popup that lists tasks, and asks to be closed three seconds later.
struct IToDoView : virtual IView, virtual ICloseRequester {
  virtual void AddToDo(std::shared_ptr<TaskInstance> task) = 0;
};
