#include "engine/scene/drawing/display.h"

#include "engine/core/frame.h"
#include "engine/scene/drawing/camera.h"

namespace {

struct Opened : Tracked {
  std::unique_ptr<Window> window;
};
std::unique_ptr<Opened> opened;

}  // namespace

void Display::Open(std::unique_ptr<Window> window, Draws draws) {
  opened = std::make_unique<Opened>();
  opened->window = std::move(window);
  if (draws == Draws::WhenAsked) return;
  Frame::Add(Step::Draw, *opened, [] {
    if (!opened->window->IsPaused()) Draw();
  });
}

void Display::Draw() { Camera::DrawAll(); }

void Display::Close() { opened = nullptr; }

Maybe<Window> Display::GetWindow() { return opened ? opened->window.get() : nullptr; }
Vector2Int Display::Size() { return opened ? opened->window->Size() : Vector2Int{1080, 1920}; }
Rect Display::SafeArea() { return opened ? opened->window->SafeArea() : Rect{0, 0, 1080, 1920}; }
