#include <algorithm>
#include <chrono>
#include <csignal>
#include <iostream>
#include <thread>

#include "app/roof/program.h"
#include "app/roof/start_failure.h"
#include "engine/core/log/errors.h"
#include "engine/core/run/heap.h"
#include "engine/scene/drawing/display.h"

namespace {

// The window takes SIGTERM as the wish to close it, upon which the game saves. So does a terminal that closes,
// unless the game was started to outlive it.
void QuitWithTheTerminal() {
  if (std::signal(SIGHUP, [](int) { std::raise(SIGTERM); }) == SIG_IGN) std::signal(SIGHUP, SIG_IGN);
}

}  // namespace

int main(int count, char** words) try {
  using namespace std::chrono;
  const Program::Options options = Program::ReadOptions(count, words);
  if (options.WantsHelp) {
    std::cout << "Hollowmere, a home for elderly dogs.\n" << Program::Help();
    return 0;
  }
  GiveLargeBlocksBack();
  QuitWithTheTerminal();
  Program program(options);
  for (auto last = steady_clock::now(), due = last; !program.IsOver();) {
    const auto pause = duration_cast<nanoseconds>(duration<double>(Display::Pause()));
    due = std::max(due + pause, steady_clock::now() - pause);  // a frame that was a little late delays no other
    std::this_thread::sleep_until(due);
    const auto now = steady_clock::now();
    program.RunFrame(duration<double>(now - last).count());
    Display::Present();
    last = now;
  }
  return 0;
} catch (const ArgumentError& error) {  // in the options, which only a terminal gives
  std::cerr << error.what() << '\n';
  return 1;
} catch (const std::exception& error) {
  std::cerr << error.what() << '\n';
  StartFailure::Show(error);
  return 1;
}
