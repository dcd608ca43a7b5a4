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

// Without a display where the window lies on no X server.
auto Find(SDL_Window* window) {
  SDL_SysWMinfo about;
  SDL_VERSION(&about.version);
  const bool isFound = SDL_GetWindowWMInfo(window, &about) && about.subsystem == SDL_SYSWM_X11;
  return isFound ? about.info.x11 : decltype(about.info.x11){};
}

}  // namespace

void ScreenLink::Watch(SDL_Window* window) {
  Display* const display = Find(window).display;
  if (!display) return;
  XSetIOErrorHandler([](Display*) { return 0; });  // the usual one ends the process, too
  XSetIOErrorExitHandler(display, [](Display*, void*) { Lose(); }, nullptr);
  connection = fcntl(ConnectionNumber(display), F_DUPFD_CLOEXEC, 0);
}

void ScreenLink::ReleaseMouse(SDL_Window* window) {
  const auto [display, place] = Find(window);
  if (!display) return;
  XEvent release{.xbutton = {.type = ButtonRelease, .window = place, .button = Button1}};
  XSendEvent(display, place, False, NoEventMask, &release);
}

// Drawing may be the first to find the connection broken. It tells nobody, and Xlib's next request would crash.
bool ScreenLink::IsLost() {
  pollfd about{.fd = connection, .events = POLLRDHUP, .revents = 0};
  if (!isLost && poll(&about, 1, 0) > 0) Lose();
  return isLost;
}
