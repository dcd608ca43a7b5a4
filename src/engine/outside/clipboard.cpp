#include "engine/outside/clipboard.h"

#include <SDL_clipboard.h>

bool Clipboard::SetText(const std::string& text) { return SDL_SetClipboardText(text.c_str()) == 0; }
