/*
 * Exchanges text with the system clipboard through SDL, whose returned copy is freed here after
 * being copied into a string.
 */
#include "engine/outside/clipboard.h"

#include <SDL_clipboard.h>

#include <memory>

bool Clipboard::SetText(const std::string& text) { return SDL_SetClipboardText(text.c_str()) == 0; }

std::string Clipboard::GetText() {
  const std::unique_ptr<char, decltype(&SDL_free)> text(SDL_GetClipboardText(), SDL_free);
  return text ? text.get() : "";
}
