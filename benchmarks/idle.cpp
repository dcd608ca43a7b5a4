#include "benchmarks/bench.h"
#include "benchmarks/played_game.h"
#include "tests/allocations.h"

namespace {

// How many frames of a minute allocate.
double AllocatingFrames(PlayedGame& game) {
  for (int frame = 0; frame < 900; ++frame) game.RunFrame();  // what follows the start is over
  int allocating = 0;
  for (int frame = 0; frame < 3600; ++frame) {
    const size_t before = AllocationCount;
    game.RunFrame();
    allocating += AllocationCount != before;
  }
  return allocating;
}

}  // namespace

// The furnished room without dogs. Only saves, the connection's probe and the mail check may.
MEASURE(idle) {
  PlayedGame game;
  game.Do("load tests/data/games/furnished.json");
  return {.ours = AllocatingFrames(game), .reference = 40, .unit = "frames"};
}

// The same with 14 dogs, who add the frames in which one barks, sets out or arrives.
MEASURE(idle_dogs) {
  PlayedGame game;
  game.Do("load tests/data/games/furnished.json");
  game.Do("load tests/data/games/dogs.json");
  return {.ours = AllocatingFrames(game), .reference = 40, .unit = "frames"};
}
