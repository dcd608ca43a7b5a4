/*
 * Runs the whole game inside a measurement and times its frames. The constructor starts the
 * program, then the script that drives it, and enters the game. Frames go through
 * TimedScript::RunFrame, which leaves its times in fields that RunFrame and LongestFrameOf read
 * afterwards.
 */
#include "benchmarks/played_game.h"

#include <filesystem>
#include <thread>

#include "benchmarks/bench.h"
#include "engine/core/log/errors.h"
#include "engine/core/run/pending_work.h"
#include "engine/core/values/date_time.h"
#include "engine/draw/late_page.h"
#include "engine/scene/drawing/display.h"

namespace {

double Now() {
  return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

}  // namespace

std::string BuildFolder() { return std::filesystem::canonical("/proc/self/exe").parent_path().string(); }

PlayedGame::PlayedGame(std::string server, std::vector<std::string> events) {
  _program.emplace(
      Program::Options{.Server = std::move(server), .Seed = 1, .Events = std::move(events), .IsScripted = true});
  LatePage::AreUsed = false;  // pictures arrive as for a player
  _script.emplace(*_program);
  Do("enter");
}

void PlayedGame::TimedScript::RunFrame() {
  // Taken before the wait for background work, which therefore doesn't count. A touch of 3 ms
  // followed by a frame of 5 ms makes Last 5 and Longest 8.
  const double before = Now() - LastEnd;
  while (PendingWork::Count() > 0) std::this_thread::sleep_for(std::chrono::microseconds(100));
  DateTime::SetUtcNow(DateTime::UtcNow().AddSeconds(Step()));
  Last = MillisecondsOnce([this] {
    Game().RunFrame(Step());
    Display::Rehearse();
  });
  Longest = std::max(Longest, before + Last);
  LastEnd = Now();
}

// SIGTERM closes the game, which then runs no more frames.
std::string PlayedGame::Do(const std::string& line) {
  std::string answer = _script->Do(line);
  if (_program->IsOver()) throw InvalidOperationError("The game was closed");
  return answer;
}

double PlayedGame::RunFrame() {
  _script->RunFrame();
  _script->CheckExceptions();
  return _script->Last;
}

double PlayedGame::LongestFrameOf(const std::string& line) {
  _script->Longest = 0;
  // Without this the first frame would be charged with the time since an earlier one.
  _script->LastEnd = Now();
  Do(line);
  _script->CheckExceptions();
  return _script->Longest;
}
