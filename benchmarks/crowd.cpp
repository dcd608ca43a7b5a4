#include <stdexcept>

#include "app/state/game_server_data.h"
#include "benchmarks/bench.h"
#include "benchmarks/played_game.h"
#include "dogs/controller/life/dog_list_controller.h"
#include "engine/scene/objects/scene.h"

// A full sanctuary under its HUD: 150 pieces of furniture and 30 dogs, who digest, play and wander; every third shows a
// wish. The mean of a minute's frames, up to the draw list, since figures are posed only for that.
MEASURE(crowd) {
  constexpr int32_t Dogs = 30, Frames = 3600;
  PlayedGame game;
  game.Do("load tests/data/games/crowded.json");
  game.Do("load tests/data/games/dogs.json");
  Container& scene = Scenes::Current().GetContainer();
  DogData& saved = scene.Get<GameServerData>().DogData;
  for (int32_t i = 0; saved.ActiveDogs.Count() < Dogs; ++i) {
    const auto twin = saved.ActiveDogs[i]->Clone();
    twin->SetGridPosition(Vector2());  // so it gets a cell of its own
    saved.AddDog(twin);
  }
  game.Do("seconds 1");

  struct : Tracked {
    int32_t Count = 0;
  } strides;
  for (int32_t i = 0; i < Dogs; ++i) {
    DogModel& dog = *saved.ActiveDogs[i];
    if (i % 3 != 0) dog.DesireActive = false;
    dog.OnVelocityChanged.Add(strides, [&strides](Vector2, Vector2) { ++strides.Count; });
  }

  double milliseconds = 0;
  for (int32_t frame = 0; frame < Frames; ++frame) milliseconds += game.RunFrame();
  if (scene.Get<DogListController>().CurrentDogs.Count() != Dogs || strides.Count < Frames)
    throw std::logic_error("The dogs aren't all there, or hardly walk");
  return {.ours = milliseconds / Frames, .limit = 1};
}
