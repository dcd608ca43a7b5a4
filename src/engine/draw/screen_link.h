#pragma once

struct SDL_Window;

// The connection to the screen that a window lies on. Left to itself Xlib ends the process inside the call that
// finds it broken, and nothing is saved.
namespace ScreenLink {

void Watch(SDL_Window* window);
bool IsLost();  // then nothing can be shown any more, and no event comes

// For a button that is held while the window is minimised. The screen tells nobody when it is let go, and SDL would
// keep the next press to itself.
void ReleaseMouse(SDL_Window* window);

}  // namespace ScreenLink
