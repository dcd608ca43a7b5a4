/*
 * Holds what pictures and texts share: the colour they show, their touches and the test for being
 * clipped away. FadeTo changes Shade at once or through a task that moves it a step each frame.
 */
#include "engine/scene/drawing/graphic.h"

#include "engine/core/run/clock.h"
#include "engine/scene/drawing/painter.h"
#include "engine/scene/layout/rect_transform.h"

void Graphic::FadeTo(Color shade, float seconds) {
  // Stopped even if the shade is already right, or a running fade would carry it away again.
  _fade.Stop();
  if (shade == Shade) return;
  if (seconds > 0 && IsActive())
    _fade = Start(Fade(shade, seconds));
  else
    Shade = shade;
}

Task Graphic::Fade(Color shade, float seconds) {
  const Color from = Shade;
  // The first step already counts a frame: over 0.1 s with frames of 0.04 s the shares are 0.4 and
  // 0.8, then the line after the loop sets the exact end.
  for (float time = Clock::UnscaledDelta(); time < seconds; time += Clock::UnscaledDelta()) {
    Shade = Lerp(from, shade, time / seconds);
    co_await NextFrame();
  }
  Shade = shade;
}

bool Graphic::IsTouchedAt(Vector2 world) const {
  const RectTransform* const rect = Owner().GetRect();
  // The point is brought into the object's own space, so a turned or scaled element is hit where
  // it is seen.
  return IsTouchable && rect && rect->GetRect().Contains(Owner().ToLocal(world));
}

Color Graphic::ShownColor() const { return {Tint.r * Shade.r, Tint.g * Shade.g, Tint.b * Shade.b, Tint.a * Shade.a}; }

bool Graphic::IsClippedAway(const Painter& painter) const {
  return painter.Now.Clip && !painter.Now.Clip->Overlaps(Owner().GetRect()->WorldBounds());
}
