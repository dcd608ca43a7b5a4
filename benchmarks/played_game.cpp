#include "benchmarks/played_game.h"

#include <filesystem>
#include <thread>

#include "benchmarks/bench.h"
#include "engine/core/run/pending_work.h"
#include "engine/core/values/date_time.h"
#include "engine/draw/late_page.h"
#include "engine/scene/drawing/display.h"

std::string BuildFolder() { return std::filesystem::canonical("/proc/self/exe").parent_path().string(); }

std::string NewFolder() {
  std::string name = std::filesystem::temp_directory_path().string() + "/bench-XXXXXX";
  return mkdtemp(name.data());
}

PlayedGame::PlayedGame(std::string server) : _folder(NewFolder()) {
  _program.emplace(Program::Options{.DataFolder = _folder,
                                    .Server = std::move(server),
                                    .Seed = 1,
                                    .Events = std::vector<std::string>(),
                                    .IsScripted = true});
  LatePage::AreUsed = false;  // pictures arrive as for a player
  _script.emplace(*_program);
  Do("enter");
}

PlayedGame::~PlayedGame() {
  _script.reset();
  _program.reset();
  std::filesystem::remove_all(_folder);
}

double PlayedGame::RunFrame() {
  while (PendingWork::Count() > 0) std::this_thread::sleep_for(std::chrono::microseconds(100));
  DateTime::SetUtcNow(DateTime::UtcNow().AddSeconds(_script->Step()));
  const double milliseconds = MillisecondsOnce([this] {
    _program->RunFrame(_script->Step());
    Display::Rehearse();
  });
  _script->CheckExceptions();
  return milliseconds;
}
