#include "tools/drive/leaks.h"

#include "engine/draw/window.h"

// SDL keeps the last error of each thread until its end, and longer.
extern "C" __attribute__((used)) const char* __lsan_default_suppressions() { return "leak:libSDL2"; }

void KeepGraphicsDriver() {
  [[maybe_unused]] static const Window& window = *new Window("", Window::Kind::Offscreen, {16, 16});
}
