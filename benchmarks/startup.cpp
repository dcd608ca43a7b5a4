#include <signal.h>

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <string>
#include <string_view>
#include <thread>

#include "app/startup/view/loading_ui_view.h"
#include "benchmarks/bench.h"
#include "benchmarks/busy_calendar.h"
#include "benchmarks/played_game.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/values/date_time.h"
#include "engine/outside/files.h"
#include "engine/outside/temporary_folder.h"
#include "engine/scene/objects/scene.h"
#include "events/core/lt_event_manager.h"

// How long a player who has been here before waits, from the process's first instruction on. The game runs
// as ./play starts it, but for the screen: without one the processor draws.
namespace {

// A player at the highest level, with every dog and 150 pieces of furniture in the house.
struct Player {
  explicit Player(const std::string& options = "", std::string_view lines = "")
      : Options("--data '" + Folder.Path + "' " + options) {
    if (std::system(
            Format("printf 'load assets/saves/highest_level.json\\nload tests/data/games/crowded.json\\n{0}quit\\n' | "
                   "'{1}/drive' {2} > /dev/null",
                   {lines, BuildFolder(), Options})
                .c_str()))
      throw InvalidOperationError("The new player hasn't come in");
  }
  const TemporaryFolder Folder;
  const std::string Options;
};

// Until the game logs this line.
double MillisecondsUntil(const Player& player, std::string_view line) {
  const std::string log = player.Folder.Path + "/game.log";
  const std::string command = Format(
      "echo $$; SDL_VIDEODRIVER=offscreen SDL_AUDIODRIVER=dummy GLIBC_TUNABLES=glibc.malloc.hugetlb=1 exec "
      "'{0}/sanctuary' {1}",
      {BuildFolder(), player.Options});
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

double ShortestUntil(const Player& player, std::string_view line) {
  return std::min({MillisecondsUntil(player, line), MillisecondsUntil(player, line), MillisecondsUntil(player, line)});
}

double MillisecondsOfRestore(const BusyCalendar& server) {
  PlayedGame game(server.Address());
  for (const char* line : {"load assets/saves/highest_level.json", "load tests/data/games/crowded.json",
                           BusyCalendar::LineForAll, "seconds 2", "restart"})
    game.Do(line);
  const auto events = []() -> auto& { return Scenes::Current().GetContainer().Get<LTEventManager>(); };
  game.RunFrame();
  while (Scenes::IsChanging() || Scenes::Current().Name() != "GameScene" || !events().Schedule()) game.RunFrame();
  double milliseconds = 0;
  while (!events().IsReady()) milliseconds += std::max(1000 / 60.0, MillisecondsOnce([&] { game.RunFrame(); }));
  if (events().CurrentLTEvents.size() != BusyCalendar::Kinds) throw InvalidOperationError("Not all kinds are back");
  return milliseconds;
}

}  // namespace

// The server's first answer is taken in the frame after the title's first picture.
MEASURE(title) { return {.ours = ShortestUntil(Player(), "Got JSON Data:"), .limit = 500}; }

// Until the circle is fully open over the room and an event of each kind is back. It begins to open at the line in the
// log. The frames from then on are taken from a scripted game: here they would mostly measure how long a processor
// takes to draw.
MEASURE(sanctuary) {
  const BusyCalendar server;
  const std::string now = DateTime::UtcNow().ToString("yyyy-MM-ddTHH:mm");  // a script has a calendar of its own
  const Player player("--server " + server.Address(),
                      Format("clock {0}\n{1}\nseconds 2\n", {now, BusyCalendar::LineForAll}));
  const double opening = ShortestUntil(player, Format("LTEVENT: Restoring {0} events", {BusyCalendar::Kinds}));
  return {.ours = opening + std::max(1000.0 * LoadingUIView::FADETIME, MillisecondsOfRestore(server)), .limit = 2000};
}
