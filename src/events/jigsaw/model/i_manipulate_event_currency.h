#pragma once
#include "events/common/model/i_provide_event_currency.h"

// For those who earn or spend an event's currency.
struct IManipulateEventCurrency : IProvideEventCurrency {
  virtual void SetEventCurrency(float value) = 0;
};
