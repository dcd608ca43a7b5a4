/*
 * Times a press from frame to frame and shows the info once it has lasted long enough, unless the
 * finger drags or lifts first.
 */
#include "ui/slots/hold_source.h"

#include <algorithm>

#include "engine/core/run/clock.h"

double HoldSource::Now() const { return Clock::Time(); }

void HoldSource::HoldToView() {
  _isHold = true;
  _heldSince = Now();
}

void HoldSource::OnPress(Touch& touch) {
  HoldToView();
  _recentPointerData = touch;
  Touches::Pass(Owner().Parent(), &IPressHandler::OnPress, touch);
}

bool HoldSource::IsFingerDragging() const {
  // The stored touch is a copy from the press, so the drag is read from the current touch of the
  // same finger.
  return _recentPointerData && std::ranges::any_of(Touches::All(), [this](const Touch& touch) {
           return touch.Finger == _recentPointerData->Finger && touch.IsDragging;
         });
}

void HoldSource::OnUpdate() {
  if (IsFingerDragging()) LeaveHold();  // it scrolls what lies around
  if (!_isHold || !_showInfoOnHold || Now() - _heldSince <= _holdingTime) return;
  // Ended before the info is shown, so that one press shows it once and not again on each later
  // frame.
  LeaveHold();
  ShowInfo();
}

void HoldSource::OnRelease(Touch& touch) {
  LeaveHold();
  _recentPointerData.reset();
  Touches::Pass(Owner().Parent(), &IPressHandler::OnRelease, touch);
}
