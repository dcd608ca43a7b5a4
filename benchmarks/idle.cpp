#include "benchmarks/bench.h"
#include "benchmarks/played_game.h"
#include "tests/allocations.h"

// How many frames of a minute in the furnished room allocate, without dogs. Only saves, the connection's probe and the
// mail check may.
MEASURE(idle) {
  PlayedGame game;
  game.Do("load tests/data/games/furnished.json");
  for (int frame = 0; frame < 900; ++frame) game.RunFrame();  // what follows the start is over
  int allocating = 0;
  for (int frame = 0; frame < 3600; ++frame) {
    const size_t before = AllocationCount;
    game.RunFrame();
    allocating += AllocationCount != before;
  }
  return {.ours = static_cast<double>(allocating), .reference = 40, .unit = "frames"};
}
