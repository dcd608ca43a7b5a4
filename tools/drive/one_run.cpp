#include "tools/drive/one_run.h"

#include <malloc.h>

#include "engine/core/run/clock.h"
#include "tools/drive/script.h"
#include "ui/buttons/button_view_limited.h"

void PlayOneRun(Program::Options options, int32_t number, const std::function<void(Script&)>& play) {
  constexpr int32_t MostRuns = 10000;
  options.Seed = options.Seed.value_or(1) * MostRuns + number;
  options.IsScripted = true;
  Clock::Reset();  // so that a run is the same after others and after none
  ButtonViewLimited::LastClickTime = -10;
  std::optional<Program> game(std::move(options));
  Script script(*game);
  play(script);
  game.reset();  // its end may fail, too
  script.CheckExceptions(true);
}

void KeepFreedMemory() {
  mallopt(M_MMAP_MAX, 0);
  mallopt(M_ARENA_MAX, 1);
  mallopt(M_TRIM_THRESHOLD, -1);
}
