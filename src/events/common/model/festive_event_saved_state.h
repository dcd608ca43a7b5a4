#pragma once
#include "events/core/lt_event_saved_state.h"
#include "utility/serializable/serializable_date_time.h"

// What the save record of every FestiveEvent begins with.
struct FestiveEventSavedState : LTEventSavedState {
  SerializableDateTime PlayerStartEventTime;
  bool IsStartPopupDue = false;  // until its turn has come, maybe on a later visit
  DESCRIBE_MORE(LTEventSavedState, PlayerStartEventTime, IsStartPopupDue)
};
