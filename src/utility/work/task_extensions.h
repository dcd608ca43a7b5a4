#pragma once
#include "engine/core/run/task.h"

namespace TaskExtensions {

// Lets a task run on its own, app-wide. What goes wrong in it is a warning in the log, not an exception
// as in other tasks.
void Forget(Task task);

}  // namespace TaskExtensions
