/*
 * Moves a mess by a velocity in fixed steps, from its first drag on. While held, the velocity is
 * pulled towards the finger's target; after release only gravity changes it, and the mess shrinks
 * until it reports itself clean. The first drag also ends tapping for good.
 */
#include "world/view/cleanup/draggable_cleanup_item_view.h"

#include <algorithm>

#include "engine/core/run/clock.h"

namespace {
constexpr int32_t AboveEverything = 9'000'001;
constexpr float Follow = 0.1f;  // the share of its speed that the finger decides in each step
}  // namespace

void DraggableCleanupItemView::OnClick(Touch& touch) {
  if (!_dragged) CleanupItemView::OnClick(touch);
}

void DraggableCleanupItemView::OnBeginDrag(Touch& touch) {
  // Measured from where the touch was before it moved, so the mess doesn't jump to the finger.
  _grabOffset = Vector2(Owner().Position()) - (touch.World() - touch.Moved);
}

void DraggableCleanupItemView::OnDrag(Touch& touch) {
  if (_destroying) return;
  _target = touch.World() + _grabOffset;
  if (std::exchange(_dragged, true)) return;
  _initialScale = Owner().LocalScale();
  _sprite->Order = AboveEverything;
  OnGrabbed();
}

void DraggableCleanupItemView::OnEndDrag(Touch&) {
  if (_dragged && !std::exchange(_released, true)) OnFlicked();
}

void DraggableCleanupItemView::OnFixedUpdate() {
  if (!_dragged) return;
  constexpr float step = Clock::FixedDelta;
  const Vector2 position = Vector2(Owner().Position()) + _velocity * (step * _scale);
  Owner().SetPosition(position);
  _velocity.y -= _gravity * step;
  if (!_released) {
    // With a step of 0.02, a distance of 10 to the target adds 10 * 0.1 / 0.02 = 50.
    _velocity = _velocity * ((1 - _drag * step) * (1 - Follow)) + (_target - position) * (Follow / step);
    return;
  }
  _scale = std::max(_scale - _scaleOutSpeed * step, 0.f);
  Owner().SetLocalScale({_initialScale.x * _scale, _initialScale.y * _scale, _initialScale.z});
  if (_scale == 0) CallOnCleanedUp();
}
