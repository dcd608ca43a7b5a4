#include <signal.h>

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <string>
#include <string_view>
#include <thread>

#include "benchmarks/bench.h"
#include "benchmarks/played_game.h"
#include "engine/core/errors.h"
#include "engine/core/text.h"
#include "engine/outside/files.h"

// How long a player who has been here before waits, from the process's first instruction on. The game runs
// as ./play starts it, but for the screen: without one the processor draws.
namespace {

// A player who has accepted the terms and has 150 pieces of furniture in the house.
struct Player {
  Player() {
    if (std::system(Format("printf 'load tests/data/games/crowded.json\\nquit\\n' | {0}/drive --data {1} > /dev/null",
                           {BuildFolder(), Folder})
                        .c_str()))
      throw InvalidOperationError("The new player hasn't come in");
  }
  ~Player() { std::filesystem::remove_all(Folder); }
  const std::string Folder = NewFolder();
};

// Until the game logs this line.
double MillisecondsUntil(const Player& player, std::string_view line) {
  const std::string log = player.Folder + "/game.log";
  const std::string command = Format(
      "echo $$; SDL_VIDEODRIVER=offscreen SDL_AUDIODRIVER=dummy GLIBC_TUNABLES=glibc.malloc.hugetlb=1 exec "
      "{0}/sanctuary --data {1}",
      {BuildFolder(), player.Folder});
  Files::Delete(log);
  std::FILE* output = nullptr;
  bool isThere = false;
  const double milliseconds = MillisecondsOnce([&] {
    output = popen(command.c_str(), "r");
    for (int tries = 0; tries < 20'000 && !isThere; ++tries) {
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
      isThere = Files::Read(log).value_or("").find(line) != std::string::npos;
    }
  });
  if (int process = 0; std::fscanf(output, "%d", &process) == 1) kill(process, SIGKILL);
  pclose(output);
  if (!isThere) throw InvalidOperationError("The game hasn't logged " + std::string(line));
  return milliseconds;
}

double ShortestUntil(std::string_view line) {
  const Player player;
  return std::min({MillisecondsUntil(player, line), MillisecondsUntil(player, line), MillisecondsUntil(player, line)});
}

}  // namespace

// The server's first answer is taken in the frame after the title's first picture.
MEASURE(title) { return {.ours = ShortestUntil("Got JSON Data:"), .reference = 500}; }

// From here on the circle opens over the room.
MEASURE(sanctuary) {
  return {.ours = ShortestUntil("Zone and Dog controllers Loaded. Starting Fadeout"), .reference = 2000};
}
