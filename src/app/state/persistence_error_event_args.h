#pragma once
#include "engine/core/run/callback.h"
#include "platform/records/user_data.h"

// A load or save that failed. Who repeats it with success runs what was to come after it.
struct PersistenceErrorEventArgs {
  ::UserData UserData;  // the reply
  Callback<> InterruptedAction;
};
