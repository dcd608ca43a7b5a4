#include "engine/draw/screen_link.h"

#include <SDL_syswm.h>
#include <fcntl.h>
#include <poll.h>
#include <unistd.h>

#include <atomic>

namespace {

std::atomic<bool> isLost = false;
int connection = -1;  // a handle of our own, as Xlib's is closed with the first error

void Lose() {
  constexpr unsigned Longest = 10;  // seconds; a call that sends much would wait for the screen for ever
  if (!isLost.exchange(true)) alarm(Longest);
}

}  // namespace

void ScreenLink::Watch(SDL_Window* window) {
  SDL_SysWMinfo about;
  SDL_VERSION(&about.version);
  if (!SDL_GetWindowWMInfo(window, &about) || about.subsystem != SDL_SYSWM_X11) return;
  XSetIOErrorHandler([](Display*) { return 0; });  // the usual one ends the process, too
  XSetIOErrorExitHandler(about.info.x11.display, [](Display*, void*) { Lose(); }, nullptr);
  connection = fcntl(ConnectionNumber(about.info.x11.display), F_DUPFD_CLOEXEC, 0);
}

// Drawing may be the first to find the connection broken. It tells nobody, and Xlib's next request would crash.
bool ScreenLink::IsLost() {
  pollfd about{.fd = connection, .events = POLLRDHUP, .revents = 0};
  if (!isLost && poll(&about, 1, 0) > 0) Lose();
  return isLost;
}
