/*
 * Averages the frame rates of an interval and shows the result as coloured text. OnUpdate adds to
 * accum and frames, and the endless ShowRate takes both and resets them. Dragging changes
 * startRect, which Place then applies.
 */
#include "debug/view/readouts/hud_fps_view.h"

Color HUDFPSView::ColorOf(float framesPerSecond) {
  if (framesPerSecond >= 30) return {0, 1, 0};
  // Yellow is the slowest: 20 gives red, 10 gives yellow.
  return framesPerSecond > 10 ? Color{1, 0, 0} : Color{1, 0.92156863f, 0.015686275f};
}

void HUDFPSView::OnStart() {
  Place();
  Start(ShowRate());
}

void HUDFPSView::OnUpdate() {
  if (Clock::Delta() <= 0) return;
  accum += Clock::Scale() / Clock::Delta();
  ++frames;
}

Task HUDFPSView::ShowRate() {
  for (;;) {
    co_await Seconds(frequency);
    // With no frame counted the division would fail, so the old text stays.
    if (frames == 0) continue;
    const float rate = std::exchange(accum, 0.f) / static_cast<float>(std::exchange(frames, 0));
    _text->SetText(FormatNumber(rate, Format("F{0}", {std::clamp(nbDecimal, 0, 10)})) + " FPS");
    _text->Tint = updateColor ? ColorOf(rate) : Color();
  }
}

void HUDFPSView::OnDrag(Touch& touch) {
  if (!allowDrag) return;
  const Vector2 moved = Owner().World().Inverse().Direction(touch.Moved);
  startRect.x += moved.x;
  startRect.y -= moved.y;
  Place();
}

void HUDFPSView::Place() {
  Owner().GetRect()->SetAnchoredPosition({startRect.x, -startRect.y});
  Owner().GetRect()->SetSize({startRect.width, startRect.height});
}
