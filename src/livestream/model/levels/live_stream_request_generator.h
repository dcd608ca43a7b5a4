#pragma once
#include "livestream/model/levels/live_stream_data_instance.h"

class Random;

// Draws all requests of a stream in advance. A viewer expects nothing but their own favourites.
class LiveStreamRequestGenerator {
 public:
  LiveStreamRequestSet GenerateRequests(const LiveStreamLevelConfig& config, const LiveStreamGeneratedLevel& level,
                                        int32_t seed) const;
  LiveStreamRequest GenerateRequest(const RequestStream& thread, const LiveStreamLevelConfig& config,
                                    const LiveStreamGeneratedLevel& level, Random& random) const;
};
