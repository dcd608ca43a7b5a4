#include "ui/slots/hold_source.h"

#include "engine/core/clock.h"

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

void HoldSource::OnUpdate() {
  if (!_isHold || !_showInfoOnHold || Now() - _heldSince <= _holdingTime) return;
  LeaveHold();
  ShowInfo();
}

void HoldSource::OnRelease(Touch& touch) {
  LeaveHold();
  _recentPointerData.reset();
  Touches::Pass(Owner().Parent(), &IPressHandler::OnRelease, touch);
}
