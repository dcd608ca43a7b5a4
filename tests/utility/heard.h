/*
 * Keeps decayed copies of what an event passes on, in the order of the calls: a lone argument as
 * itself, several as a tuple.
 */
#pragma once
#include <tuple>
#include <type_traits>
#include <vector>

#include "engine/core/run/event.h"

// What an event has told since: Heard added(list.OnItemAdded); ... added.calls
template <class... Args>
struct Heard : Tracked {
  using Call = std::conditional_t<sizeof...(Args) == 1, std::tuple_element_t<0, std::tuple<std::decay_t<Args>...>>,
                                  std::tuple<std::decay_t<Args>...>>;
  std::vector<Call> calls;

  explicit Heard(Event<Args...>& event) {
    // The handler holds this object's address, so tests must keep the object where it was made.
    event.Add(*this, [this](const std::decay_t<Args>&... args) { calls.emplace_back(args...); });
  }
};
