#pragma once
#include <exception>
#include <string>

// Where an exception came from. Every throw notes its stack, so that the log can tell it long after,
// also on another thread. One line a call, innermost first.
namespace StackTrace {

std::string Of(const std::exception& thrown);  // empty when many others were thrown since
std::string Here();

}  // namespace StackTrace
