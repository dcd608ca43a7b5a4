#pragma once
#include <map>
#include <set>
#include <string_view>

#include "engine/core/run/container.h"
#include "livestream/model/levels/live_stream_data_instance.h"

class GameServerData;

// Draws the dogs and the viewers of a stream.
class LiveStreamLevelGenerator {
 public:
  static constexpr std::string_view FillerDog = "DOG420";  // one that the player lacks; it has no row

  explicit LiveStreamLevelGenerator(Container& container);

  LiveStreamGeneratedLevel GenerateLevel(const LiveStreamLevelConfig& config, int32_t seed) const;

  // For authors: gathers the values that each property takes.
  static void Compile(std::map<std::string, std::set<std::string>>& map, const PropertyDictionary& properties);

 private:
  std::vector<std::string> DogsBeside(const std::vector<std::string>& forced) const;

  const GameServerData& _gameServerData;
};
