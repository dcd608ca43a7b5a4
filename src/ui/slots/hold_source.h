#pragma once
#include <optional>

#include "engine/core/data/described.h"
#include "engine/scene/touch/touch.h"

// Something that explains itself when a finger rests on it. Press and release go on to whatever lies around it,
// so that buttons and lists work as if it weren't there.
class HoldSource : public Component, public IPressHandler {
 public:
  virtual void ShowInfo() = 0;
  void HoldToView();  // begins a hold as a press would
  void LeaveHold() { _isHold = false; }

  void OnUpdate() override;
  void OnDisable() override { LeaveHold(); }

 protected:
  void OnPress(Touch& touch) override;
  void OnRelease(Touch& touch) override;
  virtual double Now() const;  // the game's time, which can stand still

  bool _showInfoOnHold = true;
  bool _isHold = false;                     // a press that may still become a hold
  std::optional<Touch> _recentPointerData;  // while the finger is down

 private:
  bool IsFingerDragging() const;

  float _holdingTime = 0.03f;
  double _heldSince = 0;
  DESCRIBE(_showInfoOnHold, _holdingTime)
  CALLABLE(&HoldSource::ShowInfo, &HoldSource::HoldToView, &HoldSource::LeaveHold)
};
