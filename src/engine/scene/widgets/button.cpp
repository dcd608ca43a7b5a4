/*
 * Derives one state from a few flags and shows it by picture, shade and depth. Setters and touch
 * handlers change a flag and call UpdateState, which acts only on a new state; OnUpdate then
 * carries on the motion it has started.
 */
#include "engine/scene/widgets/button.h"

#include "engine/core/run/clock.h"
#include "engine/core/values/easing.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/layout/rect_transform.h"

namespace {

constexpr float PressTime = 0.08f, ReleaseTime = 0.16f, Overshoot = 0.04f;
constexpr float LeastTouchSize = 88;

}  // namespace

// The order is the priority. A pressed button whose finger slides off no longer looks pressed, but
// does again when the finger comes back.
Button::State Button::GetState() const {
  if (!_isUsable) return State::Off;
  if (_isPressed && _isUnderFinger) return State::Pressed;
  if (_isSelected) return State::Selected;
  return _isUnderFinger ? State::Hovered : State::Normal;
}

const Color& Button::ShadeOf(State state) const {
  switch (state) {
    case State::Hovered:
      return HoveredShade;
    case State::Pressed:
      return PressedShade;
    case State::Selected:
      return SelectedShade;
    case State::Off:
      return OffShade;
    default:
      return NormalShade;
  }
}

const SpriteRef& Button::PictureOf(State state) const {
  static const SpriteRef none;
  switch (state) {
    case State::Hovered:
      return Hovered;
    case State::Pressed:
      return Pressed;
    case State::Selected:
      return Selected;
    case State::Off:
      return Off;
    default:
      return none;
  }
}

void Button::SetUsable(bool isUsable) {
  _isUsable = isUsable;
  UpdateState();
}

void Button::SetSelected(bool isSelected) {
  _isSelected = isSelected;
  UpdateState();
}

void Button::Click() {
  if (!_isUsable) return;
  Clicked();
  // A handler of Clicked may have ended this button.
  if (IsAlive()) _onClick();
}

// Grows about the centre: a button of 60 by 120 takes touches on 88 by 120.
bool Button::IsTouchedAt(Vector2 world) const {
  if (!Owner().GetRect()) return false;
  const Rect rect = Owner().GetRect()->GetRect();
  const float width = std::max(rect.width, LeastTouchSize), height = std::max(rect.height, LeastTouchSize);
  // Takes back the shift from ShowDepth: when the button has sunk by 7, a still finger lies 7
  // higher in its space.
  const Vector2 risen =
      Owner().ToLocal(world) - Vector2{0, Pressed ? 0 : _motion.depth};  // it never sinks away from a finger
  return Rect{rect.Center().x - width / 2, rect.Center().y - height / 2, width, height}.Contains(risen);
}

// --- touches

void Button::OnPress(Touch&) {
  _isPressed = true;
  UpdateState();
}

void Button::OnRelease(Touch&) {
  _isPressed = false;
  UpdateState();
}

void Button::OnClick(Touch&) { Click(); }

void Button::OnEnter(Touch&) {
  _isUnderFinger = true;
  UpdateState();
}

void Button::OnLeave(Touch&) {
  _isUnderFinger = false;
  UpdateState();
}

// --- looks

void Button::OnEnable() { UpdateState(true); }

// Once hidden it hears of no release or leaving, so the flags would stay set.
void Button::OnDisable() {
  _isPressed = _isUnderFinger = false;
  _motion = {};
  ShowDepth(0, 1);
}

void Button::UpdateState(bool isInstant) {
  const State state = GetState();
  if (!IsActive() || (state == _shown && !isInstant)) return;
  // Only going into or out of Pressed moves it. It starts from the present depth, so a quick
  // release doesn't jump.
  if ((state == State::Pressed) != (_shown == State::Pressed))
    _motion = {.from = _motion.depth, .time = 0, .isRunning = !isInstant};
  _shown = state;
  ShowState(state, isInstant);
}

void Button::ShowState(State state, bool isInstant) {
  const SpriteRef& picture = PictureOf(state);
  if (const Handle<Image> image = Owner().Get<Image>()) {
    image->ShowInstead(picture);
    // A state's own picture isn't tinted by that state's shade as well.
    image->FadeTo(picture ? NormalShade : ShadeOf(state), isInstant ? 0 : FadeTime);
  }
  for (const Object* child : Owner().Children())
    child->ForEachInChildren<Graphic>([&](Graphic& graphic) { graphic.IsDimmed = state == State::Off; });
}

// Example with Depth 7, let go when fully down: after 0.08 of 0.16 seconds share is 0.5, eased
// 0.75, so depth is 1.75 and scale 1.04, its peak. At the end both are back at rest.
void Button::OnUpdate() {
  if (!_motion.isRunning) return;
  const bool isDown = _shown == State::Pressed;
  const float duration = isDown ? PressTime : ReleaseTime;
  _motion.time = std::min(_motion.time + Clock::UnscaledDelta(), duration);
  _motion.isRunning = _motion.time < duration;
  const float share = _motion.time / duration;
  _motion.depth = Lerp(_motion.from, isDown ? Depth : 0, Eased(Ease::OutQuad, share));
  ShowDepth(_motion.depth, isDown || Depth == 0 ? 1 : 1 + Overshoot * std::sin(share * 3.1415927f));
}

// A picture of the pressed state has gone down by itself, so only what lies on it has to follow.
void Button::ShowDepth(float depth, float scale) {
  RectTransform* const rect = Owner().GetRect();
  if (!rect) return;
  rect->SetShift({0, Pressed ? 0 : -depth}, scale);
  if (!Pressed) return;
  for (const Object* child : Owner().Children())
    if (child->GetRect()) child->GetRect()->SetShift({0, -depth});
}
