#include <signal.h>

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <string>
#include <string_view>

#include "benchmarks/bench.h"
#include "engine/core/errors.h"
#include "engine/core/text.h"

// How long a player who has been here before waits, from the process's first instruction on. The game runs
// as ./play starts it, but for the screen: without one the processor draws.
namespace {

std::string Folder() { return std::filesystem::canonical("/proc/self/exe").parent_path().string(); }

// A player who has accepted the terms and been to the sanctuary.
const std::string& DataFolder() {
  static const struct Player {
    std::string folder = [] {
      std::string name = std::filesystem::temp_directory_path().string() + "/bench-XXXXXX";
      return std::string(mkdtemp(name.data()));
    }();
    Player() {
      const std::string script =
          "until LoginUIView/Content/Window/Terms\\ntap LoginUIView/Content/Window/Terms/GDPRButton\\nseconds "
          "5\\nquit\\n";
      if (std::system(
              Format("printf '{0}' | {1}/drive --data {2} > /dev/null 2>&1", {script, Folder(), folder}).c_str()))
        throw InvalidOperationError("The new player hasn't come in");
    }
    ~Player() { std::filesystem::remove_all(folder); }
  } player;
  return player.folder;
}

// Until the game logs this line.
double MillisecondsUntil(std::string_view line) {
  const std::string command = Format(
      "echo $$; SDL_VIDEODRIVER=offscreen SDL_AUDIODRIVER=dummy GLIBC_TUNABLES=glibc.malloc.hugetlb=1 exec "
      "{0}/sanctuary --data {1} 2>&1",
      {Folder(), DataFolder()});
  const auto start = std::chrono::steady_clock::now();
  std::FILE* const output = popen(command.c_str(), "r");
  char text[4096];
  const int process = std::fgets(text, sizeof text, output) ? std::atoi(text) : 0;
  bool isThere = false;
  while (!isThere && std::fgets(text, sizeof text, output)) isThere = std::string_view(text).starts_with(line);
  const std::chrono::duration<double, std::milli> time = std::chrono::steady_clock::now() - start;
  if (process > 0) kill(process, SIGKILL);
  pclose(output);
  if (!isThere) throw InvalidOperationError("The game ended before it logged " + std::string(line));
  return time.count();
}

double ShortestUntil(std::string_view line) {
  return std::min({MillisecondsUntil(line), MillisecondsUntil(line), MillisecondsUntil(line)});
}

}  // namespace

// The server's first answer is taken in the frame after the title's first picture.
MEASURE(title) { return {.ours = ShortestUntil("Got JSON Data:"), .reference = 500}; }

// From here on the circle opens over the room.
MEASURE(sanctuary) {
  return {.ours = ShortestUntil("Zone and Dog controllers Loaded. Starting Fadeout"), .reference = 2000};
}
