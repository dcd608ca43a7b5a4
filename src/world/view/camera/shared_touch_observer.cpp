/*
 * Follows one finger by comparing the touches with its own state in each frame, and reports down,
 * moves and up in that order.
 */
#include "world/view/camera/shared_touch_observer.h"

// A quick finger comes and goes, or goes and comes again, between two frames.
void SharedTouchObserver::OnUpdate() {
  const std::vector<Touch>&fingers = Touches::All(), &lifted = Touches::Lifted();
  if (!_isTouching && fingers.empty() && lifted.size() == 1) Begin(lifted.front().Pressed);
  if (_isTouching) {
    // The same finger was lifted and is down again, so the old touch ends before a new one begins.
    const bool isBack = fingers.size() == 1 && !lifted.empty() && lifted.back().Finger == fingers.front().Finger;
    if (fingers.empty() || isBack) End(lifted.empty() ? _currentTouch : lifted.back().Screen);
  }
  if (!_isTouching && fingers.size() == 1) Begin(fingers.front().Screen);
  if (_isTouching)
    Move(fingers.front().Screen);
  else
    _cancelCurrentDrag = false;
}

void SharedTouchObserver::Begin(Vector2 position) {
  _isTouching = true;
  OnTouchDown(_currentTouch = position);
}

void SharedTouchObserver::Move(Vector2 position) {
  if (!_cancelCurrentDrag && position != _currentTouch) OnTouchMove(_currentTouch = position);
}

void SharedTouchObserver::End(Vector2 position) {
  // Reports the last stretch before the up, unless dragging was cancelled.
  Move(position);
  _isTouching = _cancelCurrentDrag = false;
  OnTouchUp(_currentTouch);
}
