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

constexpr int OwnFrames = 40;  // saves, the connection's probe and the mail check

}  // namespace

// The furnished room without dogs.
MEASURE(idle) {
  PlayedGame game;
  game.Do("load tests/data/games/furnished.json");
  return {.ours = AllocatingFrames(game), .limit = OwnFrames, .unit = "frames"};
}

// The same with 14 dogs. Each turns to something else up to five times a minute, and what it does then, its way there
// and its voice are new objects.
MEASURE(idle_dogs) {
  PlayedGame game;
  game.Do("load tests/data/games/furnished.json");
  game.Do("load tests/data/games/dogs.json");
  return {.ours = AllocatingFrames(game), .limit = OwnFrames + 14 * 5, .unit = "frames"};
}
