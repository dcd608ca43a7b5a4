#pragma once
#include <algorithm>

#include "engine/core/run/clock.h"

// Whether the player is still being shown something, such as the sanctuary at the start, a dish out of the oven or what
// a friendship pays. Guides and visitors come unasked, so they let it finish.
class OngoingShow {
 public:
  void Last(double seconds) { _end = std::max(_end, Clock::Time() + seconds); }
  bool IsOver() const { return Clock::Time() >= _end; }

 private:
  double _end = 0;
};
