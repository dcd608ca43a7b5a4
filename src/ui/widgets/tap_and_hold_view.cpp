/*
 * Calls TapAndHeld once a press has lasted for _holdTimer. OnPress starts the count and OnUpdate
 * adds the time of each frame to it; the setters fit the rectangle and its touch box to what is to
 * be held.
 */
#include "ui/widgets/tap_and_hold_view.h"

#include "engine/core/log/log.h"
#include "engine/core/run/clock.h"
#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/touch/touch_box.h"

void TapAndHoldView::Initialise(Container&) {
  _rectTransform = Owner().GetRect();
  _collider = Owner().Get<TouchBox>();
}

// Height comes first here, while the vectors below take the width first.
void TapAndHoldView::SetRectSize(float height, float width) {
  Log::Plain("#TAPANDHOLD# Setting size");
  _rectTransform->SetSize({width, height});
  SetColliderSize({width, height});
}

void TapAndHoldView::SetRectSize(RectTransform& rect) {
  // Adopts the other rectangle and doesn't copy its size alone: a later call with height and width
  // resizes that one.
  _rectTransform = &rect;
  SetColliderSize(rect.SizeDelta());
}

// Centred on the object: 100 by 40 gives an area that starts at (-50, -20).
void TapAndHoldView::SetColliderSize(Vector2 size) { _collider->Area = {-size.x / 2, -size.y / 2, size.x, size.y}; }

void TapAndHoldView::SetPosition(const Object& transform) {
  Log::Plain("#TAPANDHOLD# Setting position");
  Owner().SetPosition(transform.Position());
}

void TapAndHoldView::SetParent(Object& transform) {
  Log::Plain("#TAPANDHOLD# Setting parent");
  Owner().SetParent(transform, Object::Keep::LocalPlace);
}

void TapAndHoldView::OnPress(Touch&) {
  // Starts from zero, so that time from an earlier press doesn't count.
  _holdCounter = 0;
  _held = true;
}

void TapAndHoldView::OnUpdate() {
  if (!_held) return;
  _holdCounter += Clock::Delta();
  if (_holdCounter < _holdTimer) return;
  // Cleared before the call, so that one press fires once, and a further one has to begin with
  // OnPress.
  _held = false;
  TapAndHeld();
  Log::Plain("#TAPANDHOLD# held");
}
