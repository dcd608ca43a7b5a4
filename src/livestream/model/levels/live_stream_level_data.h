#pragma once
#include <cstdint>
#include <string_view>
#include <vector>

#include "engine/core/run/lifetime.h"
#include "livestream/model/levels/live_stream_level_config.h"
#include "livestream/model/levels/live_stream_reward_pool.h"

// A card of the level select: one of its configs is drawn.
struct LiveStreamLevelThread {
  std::vector<LiveStreamLevelConfig> Configs;
  LiveStreamRewardPool RewardPool;
};

struct LevelGroupBlob {
  int32_t Level = 0;  // of the sanctuary
  LiveStreamLevelThread BossThread;
  std::vector<LiveStreamLevelThread> GrindLevels;
};

// The streams of all levels, as assets/settings/live_streams.json says; assets/README.md has its form.
struct LiveStreamLevelData {
  std::vector<LevelGroupBlob> blobs;

  static LiveStreamLevelData Read(std::string_view json);  // throws InvalidDataError
  Maybe<const LevelGroupBlob> GetLevelBlob(int32_t level) const;
};
