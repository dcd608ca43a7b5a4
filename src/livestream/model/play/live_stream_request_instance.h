#pragma once
#include <cstdint>
#include <memory>

#include "livestream/model/levels/live_stream_request.h"

// A request that is on the screen.
struct LiveStreamRequestInstance {
  double WorldStartTime = 0;  // Clock::Time() when it came
  std::shared_ptr<const LiveStreamRequest> Request;
  bool BaseComplete = false;  // met
  int32_t ThreadIndex = 0;
  bool Skipped = false;
};

using LiveStreamRequestRef = std::shared_ptr<LiveStreamRequestInstance>;
