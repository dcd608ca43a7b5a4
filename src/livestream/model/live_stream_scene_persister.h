#pragma once
#include "livestream/model/levels/live_stream_data_instance.h"

// Carries the stream that is being played from one scene to the next. App-wide.
struct LiveStreamScenePersister {
  LiveStreamRef DataInstance;
};
