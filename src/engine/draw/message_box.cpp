#include "engine/draw/message_box.h"

#include <SDL.h>

#include <clocale>
#include <cstdlib>
#include <string_view>

namespace {

// The box shows letters by the machine's locale, which may not be installed: then it would end at the first umlaut.
void NeedALocale() {
  if (!std::setlocale(LC_ALL, "")) setenv("LC_ALL", "C.UTF-8", 1);
  std::setlocale(LC_ALL, "C");
}

}  // namespace

void ShowMessageBox(const std::string& title, const std::string& text) {
  const char* const driver = SDL_getenv("SDL_VIDEODRIVER");
  const std::string_view chosen = driver ? driver : "";
  if (chosen == "offscreen" || chosen == "dummy") return;  // nobody would see and close it
  NeedALocale();
  SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, title.c_str(), text.c_str(), nullptr);
}
