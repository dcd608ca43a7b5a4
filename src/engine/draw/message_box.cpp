#include "engine/draw/message_box.h"

#include <SDL.h>

#include <cstdlib>
#include <string_view>

void ShowMessageBox(const std::string& title, const std::string& text) {
  const char* const driver = SDL_getenv("SDL_VIDEODRIVER");
  const std::string_view chosen = driver ? driver : "";
  if (chosen == "offscreen" || chosen == "dummy") return;  // nobody would see and close it
  setenv("LC_ALL", "C.UTF-8", 1);  // it shows letters by the locale: in another, it may end at the first umlaut
  SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, title.c_str(), text.c_str(), nullptr);
}
