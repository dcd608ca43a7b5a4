#include "engine/draw/message_box.h"

#include <SDL.h>

#include <string_view>

void ShowMessageBox(const std::string& title, const std::string& text) {
  const char* const driver = SDL_getenv("SDL_VIDEODRIVER");
  const std::string_view chosen = driver ? driver : "";
  if (chosen == "offscreen" || chosen == "dummy") return;  // nobody would see and close it
  SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, title.c_str(), text.c_str(), nullptr);
}
