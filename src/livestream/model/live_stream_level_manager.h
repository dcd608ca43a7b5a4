#pragma once
#include <cstdint>
#include <vector>

#include "engine/core/run/container.h"
#include "livestream/model/levels/live_stream_data_instance.h"

class GameServerData;
class LiveStreamLevelGenerator;
class LiveStreamRequestGenerator;
class Random;
struct LiveStreamLevelData;
struct LiveStreamLevelThread;

// The power with which a level's boss stream can be tried, should be, and wins by itself.
struct SanctuaryPowerLevelRanges {
  float MinLevel = 0, IntendedLevel = 0, AutoCompleteLevel = 0;
};

// The streams on offer. All come from one seed, so while a scene lasts each question has the same answer.
//
//   if (const LiveStreamRef boss = _levelManager.GetAvailableBossLevel()) ShowCard(boss);
class LiveStreamLevelManager {
 public:
  explicit LiveStreamLevelManager(Container& container);

  bool ForceFirstLevels = false;  // for the tutorial: the streams are those of level 1

  // New copies at each call. No boss is null; the list has no gaps.
  LiveStreamRef GetBossLevel(int32_t level) const;
  std::vector<LiveStreamRef> GetGrindLevels(int32_t level) const;
  LiveStreamRef GetAvailableBossLevel() const { return GetBossLevel(SanctuaryLevel()); }
  std::vector<LiveStreamRef> GetAvailableGrindLevels() const { return GetGrindLevels(SanctuaryLevel()); }

  // These generate no stream.
  SanctuaryPowerLevelRanges GetRecommendedScoreRange(int32_t level) const;
  SanctuaryPowerLevelRanges GetCurrentRecommendedScoreRange() const {
    return GetRecommendedScoreRange(SanctuaryLevel());
  }
  bool IsRequiredScoreForCurrentBossMet(float currentPowerLevel) const;
  bool HasAvailableBossLevel() const { return static_cast<bool>(BossConfig(Offered(SanctuaryLevel()))); }

 private:
  int32_t SanctuaryLevel() const;
  int32_t Offered(int32_t level) const { return ForceFirstLevels ? 1 : level; }
  Maybe<const LiveStreamLevelConfig> BossConfig(int32_t level) const;
  LiveStreamRef Generate(const LiveStreamLevelThread& thread, int32_t level, Random& random) const;

  const LiveStreamLevelData& _levelData;
  const GameServerData& _gameServerData;
  const LiveStreamLevelGenerator& _levelGenerator;
  const LiveStreamRequestGenerator& _requestGenerator;
  const int32_t _randomSeed;
};
