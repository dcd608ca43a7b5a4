/*
 * Draws the dogs and viewers of a stream from a seed. One generator serves both, dogs first, so
 * the same seed, config and list of active dogs give the same result, and changing the order of
 * the draws would change what existing seeds produce.
 */
#include "livestream/model/levels/live_stream_level_generator.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "livestream/model/levels/live_stream_draws.h"

using LiveStreamDraws::TakeOut;

LiveStreamLevelGenerator::LiveStreamLevelGenerator(Container& container)
    : _gameServerData(container.Get<GameServerData>()) {}

LiveStreamGeneratedLevel LiveStreamLevelGenerator::GenerateLevel(const LiveStreamLevelConfig& config,
                                                                 int32_t seed) const {
  Random random(seed);
  LiveStreamGeneratedLevel level{config.ForcedDogs};
  std::vector<std::string> dogs = DogsBeside(config.ForcedDogs);
  // Drawn dogs leave the list, so none comes twice. Once it is empty, the filler takes each
  // remaining place: three places and one dog give that dog and two fillers.
  for (int32_t i = 0; i < config.RandomGennedDogs; ++i)
    level.SelectedDogs.push_back(dogs.empty() ? std::string(FillerDog) : TakeOut(random, dogs));
  std::vector<LiveStreamCharacterRef> viewers = config.Characters;
  // Viewers have no filler: five wanted from a list of three gives three.
  for (int32_t i = 0; i < config.CharactersToSelect && !viewers.empty(); ++i)
    level.SelectedCharacters.push_back(TakeOut(random, viewers));
  return level;
}

std::vector<std::string> LiveStreamLevelGenerator::DogsBeside(const std::vector<std::string>& forced) const {
  std::vector<std::string> dogs;
  // Leaves out forced dogs, which already take part, and repeated IDs, which would get a better
  // chance in the draw.
  for (const auto& dog : _gameServerData.DogData.ActiveDogs)
    if (std::ranges::count(forced, dog->ID) + std::ranges::count(dogs, dog->ID) == 0) dogs.push_back(dog->ID);
  return dogs;
}

void LiveStreamLevelGenerator::Compile(std::map<std::string, std::set<std::string>>& map,
                                       const PropertyDictionary& properties) {
  // Keys and values are paired by index. Values from several calls gather under their key, and the
  // set drops repeats.
  for (std::size_t i = 0; i < properties.Count(); ++i) map[properties.Keys()[i]].insert(properties.Values()[i]);
}
