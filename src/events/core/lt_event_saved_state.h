#pragma once
#include <cstdint>

#include "engine/core/data/described.h"

enum class LTEventState : int32_t { Initializing, PreStarted, Started, Ended };

// What every event's save record begins with.
struct LTEventSavedState {
  LTEventState CurrentState = LTEventState::Initializing;  // the last one whose first entry was completed
  DESCRIBE(CurrentState)
};
