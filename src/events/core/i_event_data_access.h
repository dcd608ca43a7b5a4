#pragma once
#include <string>

#include "engine/core/values/date_time.h"
#include "events/core/lt_event_saved_state.h"

// How an event's controllers and views read it without knowing its class. Every LTEvent is all of these.

template <class TTuningData, class TSaveData>
struct IEventSharedDataAccess {
  virtual ~IEventSharedDataAccess() = default;
  virtual TTuningData& TuningData() const = 0;
  virtual TSaveData& SaveData() const = 0;
};

struct IRemainingTimeProvider {
  virtual ~IRemainingTimeProvider() = default;
  virtual TimeSpan GetRemainingTime() const = 0;  // negative after the end
};

struct IEventScheduleDataAccess : virtual IRemainingTimeProvider {
  virtual LTEventState GetEventState() const = 0;
  virtual DateTime GetStartTime() const = 0;
  virtual DateTime GetEndTime() const = 0;
};

struct IProvideEventContract {
  virtual ~IProvideEventContract() = default;
  virtual std::string EventContractName() const = 0;  // the ParentContract of the event's windows
};
