/*
 * Holds the one open window and decides when a picture is due. The draw step that Open adds checks
 * pause, focus and main camera, draws through the cameras and notes that a picture waits; Present
 * then shows it once. Pause gives the time between frames, which is apart from the time between
 * pictures. With no window open, sizes fall back to 1080 x 1920 and Present does nothing.
 */
#include "engine/scene/drawing/display.h"

#include "engine/core/run/clock.h"
#include "engine/core/run/frame.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/drawing/painter.h"
#include "engine/scene/layout/layout.h"

namespace {

// Seconds.
constexpr double PauseWithoutFocus = 0.25;  // between two pictures
constexpr double PauseInRush = 0.001;       // leaves the processor to those who are waited for
constexpr double PauseInBackground = 0.1;   // where there is little to do but to notice the way back

struct Opened : Tracked {
  bool IsPictureDue() const {
    // Without focus at most four pictures a second; in a rush at most FrameRate, so with 60 and
    // frames of 1 ms about one frame in 17 is drawn. Otherwise each draw step may draw.
    const double pause = !hasFocus ? PauseWithoutFocus : Display::Rush::IsOn() ? 1.0 / Display::FrameRate : 0;
    return !window->IsPaused() && Clock::RealTime() - drawnAt >= pause;
  }

  std::unique_ptr<Window> window;
  bool hasFocus = true, isPresented = true;
  double drawnAt = 0;
};
std::unique_ptr<Opened> opened;

}  // namespace

void Display::Open(std::unique_ptr<Window> window, Draws draws) {
  opened = std::make_unique<Opened>();
  opened->window = std::move(window);
  // Without the step isPresented stays true, so Present has nothing to show.
  if (draws == Draws::WhenAsked) return;
  Frame::Add(Step::Draw, *opened, [] {
    if (!opened->IsPictureDue() || !Camera::Main()) return;  // between two scenes the last picture stays
    // Noted before the drawing, so the pause counts from start to start and the time spent drawing
    // doesn't lengthen it.
    opened->drawnAt = Clock::RealTime();
    opened->isPresented = false;
    Draw();
  });
}

void Display::Draw() { Camera::DrawAll(); }

void Display::Rehearse() {
  const Handle<Camera> camera = Camera::Main();
  if (!camera) return;
  Layout::Update();
  static DrawList list;
  list.Begin();
  Painter(list, camera->View()).PaintAll();
  // Painting and arranging are done as for a real picture, but for the main camera alone, and the
  // list is never handed to a view.
  list.Arrange();
  list.Begin();  // lets go of the pictures
}

Picture Display::Capture() { return Camera::Main()->Capture(Size()); }

void Display::Present() {
  // The exchange reads the mark and sets it in one go, so a second call without a new picture
  // shows nothing.
  if (opened && !std::exchange(opened->isPresented, true)) opened->window->Present();
}

double Display::Pause() {
  // Asked before the rush: a paused window slows the frames down even while one lives.
  if (opened && opened->window->IsPaused()) return PauseInBackground;
  return Rush::IsOn() ? PauseInRush : 1.0 / FrameRate;
}

void Display::SetFocus(bool hasFocus) {
  if (opened) opened->hasFocus = hasFocus;
}

void Display::Close() { opened = nullptr; }

Maybe<Window> Display::GetWindow() { return opened ? opened->window.get() : nullptr; }
Vector2Int Display::Size() { return opened ? opened->window->Size() : Vector2Int{1080, 1920}; }
Rect Display::SafeArea() { return opened ? opened->window->SafeArea() : Rect{0, 0, 1080, 1920}; }
