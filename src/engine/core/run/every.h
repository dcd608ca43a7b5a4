#pragma once
#include "engine/core/run/clock.h"

// True once in so many seconds for who asks in each frame and keeps the time that has passed:
//
//   if (Every(1, _timer)) ShowTimeLeft();
inline bool Every(float seconds, float& passed) {
  passed += Clock::Delta();
  if (passed < seconds) return false;
  passed = 0;
  return true;
}
