#pragma once
#include <type_traits>

#include "engine/core/log/log.h"
#include "engine/core/run/event.h"

// Raises an event for one who mustn't be interrupted, such as who is paying: all handlers hear it, and what one
// of them throws is logged as an exception.
//
//   Tell(OnSCUpdated, before, now);
template <class... Args>
void Tell(const Event<Args...>& event, std::type_identity_t<Args>... args) {
  event.RaiseAll([](const std::exception_ptr& error, std::string_view) { Log::Exception(error); }, args...);
}
