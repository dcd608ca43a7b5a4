/*
 * Builds the boss and grind streams that a sanctuary level offers, and answers what power its boss
 * asks for. The seed is drawn once in the constructor, and each question starts a fresh Random
 * from it, so repeated calls pick the same configs. Generate picks a config and has the dogs,
 * viewers and requests drawn for it, while BossConfig repeats just the pick.
 */
#include "livestream/model/live_stream_level_manager.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "livestream/model/levels/live_stream_draws.h"
#include "livestream/model/levels/live_stream_level_data.h"
#include "livestream/model/levels/live_stream_level_generator.h"
#include "livestream/model/levels/live_stream_request_generator.h"

LiveStreamLevelManager::LiveStreamLevelManager(Container& container)
    : _levelData(container.Get<LiveStreamLevelData>()),
      _gameServerData(container.Get<GameServerData>()),
      _levelGenerator(container.Get<LiveStreamLevelGenerator>()),
      _requestGenerator(container.Get<LiveStreamRequestGenerator>()),
      _randomSeed(Random::Shared().Range(INT32_MIN, INT32_MAX)) {}

LiveStreamRef LiveStreamLevelManager::GetBossLevel(int32_t level) const {
  const auto blob = _levelData.GetLevelBlob(Offered(level));
  if (!blob || blob->BossThread.Configs.empty()) return nullptr;
  Random random(_randomSeed);
  // The pick of the config has to stay the first draw from this Random, or BossConfig would answer
  // for another stream.
  const LiveStreamRef stream = Generate(blob->BossThread, blob->Level, random);
  stream->IsBoss = true;
  return stream;
}

std::vector<LiveStreamRef> LiveStreamLevelManager::GetGrindLevels(int32_t level) const {
  const auto blob = _levelData.GetLevelBlob(Offered(level));
  if (!blob) return {};
  Random random(_randomSeed);
  std::vector<LiveStreamRef> streams;
  for (int32_t index = 0; index < std::ssize(blob->GrindLevels); ++index) {
    // A thread without configs is passed over and uses up no draw.
    if (blob->GrindLevels[index].Configs.empty()) continue;
    streams.push_back(Generate(blob->GrindLevels[index], blob->Level, random));
    // The index is the thread's place in the level data, not in the list: if the second of three
    // is empty, the streams carry 0 and 2.
    streams.back()->ThreadIndex = index;
  }
  return streams;
}

LiveStreamRef LiveStreamLevelManager::Generate(const LiveStreamLevelThread& thread, int32_t level,
                                               Random& random) const {
  const auto stream = std::make_shared<LiveStreamDataInstance>();
  stream->ConfigIndex = LiveStreamDraws::IndexBelow(random, thread.Configs.size());
  stream->Config = thread.Configs[stream->ConfigIndex];
  stream->GennedLevel = _levelGenerator.GenerateLevel(stream->Config, _randomSeed);
  // Needs the generated level, because requests refer to its dogs by index and take their viewers
  // from it.
  stream->RequestSet = _requestGenerator.GenerateRequests(stream->Config, *stream->GennedLevel, _randomSeed);
  stream->RewardPool = thread.RewardPool;
  // Goes along with the stream so that its prizes can be drawn again with the same outcome.
  stream->Seed = _randomSeed;
  stream->Level = level;
  return stream;
}

SanctuaryPowerLevelRanges LiveStreamLevelManager::GetRecommendedScoreRange(int32_t level) const {
  if (!_levelData.GetLevelBlob(level)) return {};
  const float previous = _gameServerData.LiveStreamData.PreviousPowerLevel;
  const auto config = BossConfig(level);
  if (!config) return {previous, previous, previous};
  // The lower end stays at least 1 below the mark. A previous level of 40 and a mark of 100 give
  // 40, 88 and 100; a previous level of 120 gives 99, 99.8 and 100.
  const float mark = config->AutoCompletePower, least = std::min(previous, mark - 1);
  return {least, least + (mark - least) * 0.8f, mark};
}

bool LiveStreamLevelManager::IsRequiredScoreForCurrentBossMet(float currentPowerLevel) const {
  const auto config = BossConfig(SanctuaryLevel());
  if (!config || currentPowerLevel < config->AutoCompletePower) return false;
  // Power alone isn't enough: each forced dog must also be in the world. A boss that forces none
  // passes here.
  return std::ranges::all_of(config->ForcedDogs, [this](const std::string& id) {
    const auto dog = _gameServerData.DogData.ActiveDogs.GetDog(id);
    return dog && dog->UnlockState == DogUnlockStates::InWorld;
  });
}

// The first draw of the seed, as in GetBossLevel.
Maybe<const LiveStreamLevelConfig> LiveStreamLevelManager::BossConfig(int32_t level) const {
  const auto blob = _levelData.GetLevelBlob(level);
  if (!blob || blob->BossThread.Configs.empty()) return nullptr;
  Random random(_randomSeed);
  return &blob->BossThread.Configs[LiveStreamDraws::IndexBelow(random, blob->BossThread.Configs.size())];
}

int32_t LiveStreamLevelManager::SanctuaryLevel() const { return _gameServerData.SanctuaryData.Level; }
