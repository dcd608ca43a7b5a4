#pragma once
#include "engine/core/data/described.h"
#include "engine/scene/objects/component.h"
#include "engine/scene/touch/touch.h"

// All taps of the game share one debounce, whatever they are on: after an accepted one the others are
// ignored for a while, so that a quick second tap can't open a window twice or pay twice.
//
//   if (ButtonViewLimited::LimitClickStatic()) OnDogClick(*this);   // for what isn't a button
class ButtonViewLimited : public Component, public IClickHandler {
 public:
  static inline float LastClickTime = 0;  // unscaled seconds; of the last accepted tap anywhere

  bool DisableLimiter = false;  // takes every tap, and doesn't hold up others
  bool EnableCustomLimit = false;
  float CustomLimit = 0.5f;  // seconds, in place of GameConstants::MaxButtonSpamLimit
  // For what a second tap out of habit would undo or pay once more: buttons that take each other's place, and prices.
  bool DropsDoubleTaps = false;

  virtual void SetEnabled(bool isEnabled) { _isEnabled = isEnabled; }  // takes taps; looks the same
  bool LimitClick();
  static bool LimitClickStatic();
  void TriggerPointerClick();  // as if it were tapped

 protected:
  virtual void OnPointerClick() {}
  void OnClick(Touch&) override { TriggerPointerClick(); }

 private:
  static bool TakeClick(float limit);
  static bool IsSecondTap();

  static inline Vector2 LastClickPlace;  // on the screen

  bool _isEnabled = true;
  DESCRIBE(DisableLimiter, EnableCustomLimit, CustomLimit, DropsDoubleTaps)
};
