/*
 * Turns a finger's place along the element into a value between Least and Most, and shows it
 * through the anchors of Fill and Knob. A drag that goes more up or down than across is handed to
 * a handler above, if there is one, after the value from before the press is put back.
 */
#include "engine/scene/widgets/slider.h"

#include <cmath>

void Slider::Initialise(Container&) { ShowValue(); }

void Slider::SetValue(float value) {
  // Rounding comes first, so an end that isn't whole can still be reached: with Most at 2.5, 2.7
  // becomes 3 and then 2.5.
  value = std::clamp(IsWhole ? std::nearbyint(value) : value, Least, std::max(Least, Most));
  if (value == _value) return;
  _value = value;
  ShowValue();
  Changed(value);
}

void Slider::ShowValue() const {
  const float share = Most > Least ? (_value - Least) / (Most - Least) : 0;
  if (Fill) Fill->SetAnchors({0, 0}, {share, 1});
  if (Knob) Knob->SetAnchors({share, 0.5f}, {share, 0.5f});
}

void Slider::OnPress(Touch& touch) {
  _pressedAt = _value;
  OnDrag(touch);
}

// Who scrolls the list that it stands in changes nothing.
void Slider::OnBeginDrag(Touch& touch) {
  const Vector2 way = touch.Screen - touch.Pressed;
  const Handle<Object> list = Touches::FindHandler<IDragHandler>(Owner().Parent());
  if (!list || std::abs(way.y) <= std::abs(way.x)) return;
  SetValue(_pressedAt);
  touch.DragObject = list;
  Touches::Pass(list.Get(), &IDragHandler::OnBeginDrag, touch);
}

void Slider::OnDrag(Touch& touch) {
  const Rect rect = Owner().GetRect()->GetRect();
  const float share = rect.width > 0 ? (Owner().ToLocal(touch.World()).x - rect.x) / rect.width : 0;
  SetValue(Lerp(Least, Most, share));
}
