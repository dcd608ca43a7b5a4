#include "engine/draw/screen_link.h"

#include <SDL_syswm.h>
#include <unistd.h>

#include <atomic>

namespace {

std::atomic<bool> isLost = false;

}  // namespace

void ScreenLink::Watch(SDL_Window* window) {
  SDL_SysWMinfo about;
  SDL_VERSION(&about.version);
  if (!SDL_GetWindowWMInfo(window, &about) || about.subsystem != SDL_SYSWM_X11) return;
  XSetIOErrorHandler([](Display*) { return 0; });  // the usual one ends the process, too
  const auto lose = [](Display*, void*) {
    constexpr unsigned Longest = 10;  // seconds; a call that sends much would wait for the screen for ever
    if (!isLost.exchange(true)) alarm(Longest);
  };
  XSetIOErrorExitHandler(about.info.x11.display, lose, nullptr);
}

bool ScreenLink::IsLost() { return isLost; }
