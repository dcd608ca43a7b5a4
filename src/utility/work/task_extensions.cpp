/*
 * Starts a task with WarnOf as the receiver of its errors, which writes them to the log as
 * warnings.
 */
#include "utility/work/task_extensions.h"

#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/core/log/stack_trace.h"
#include "engine/core/run/frame.h"

namespace {

void Warn(std::string_view text, std::string_view trace) {
  Log::Warning(Format("Fire and forget Task threw an exception: {0} at {1}", {text, trace}));
}

// An exception_ptr doesn't show what it holds, so it is thrown again to sort it by type. What
// isn't a std::exception has no what() and gets a fixed text.
void WarnOf(const std::exception_ptr& error) {
  try {
    std::rethrow_exception(error);
  } catch (const std::exception& thrown) {
    Warn(thrown.what(), StackTrace::Of(thrown));
  } catch (...) {
    Warn("Thrown without a text", "an unknown place");
  }
}

}  // namespace

void TaskExtensions::Forget(Task task) { Frame::Tasks().Start(Frame::Tasks(), std::move(task), WarnOf); }
