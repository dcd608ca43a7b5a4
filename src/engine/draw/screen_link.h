#pragma once

struct SDL_Window;

// The connection to the screen that a window lies on. Left to itself Xlib ends the process inside the call that
// finds it broken, and nothing is saved.
namespace ScreenLink {

void Watch(SDL_Window* window);
bool IsLost();  // then nothing can be shown any more, and no event comes

}  // namespace ScreenLink
