#pragma once
#include "engine/core/run/clock.h"
#include "engine/scene/objects/component.h"
#include "engine/scene/touch/touch.h"

// For what spends, erases, allows or chooses, be it a button or a row of them: nobody answers what they haven't seen.
// It hears no tap in its first moment, and whoever was tapping at its place before it came only after a pause.
//
//   <priceButton name="BuyButton"><ButtonView/><RefusesTappingOn/></priceButton>
class RefusesTappingOn : public Component, public ICatchHandler {
  static constexpr double FirstMoment = 0.4;

  void OnEnable() override {
    _shownAt = Clock::UnscaledTime();
    for (const Touch& touch : Touches::All())
      if (touch.PressedObject && touch.PressedObject->IsIn(Owner())) Touches::EndGesture(touch.Finger);  // came before
  }
  void OnCatch(Touch& touch) override {
    const bool isTooSoon = touch.PressedAt < _shownAt + FirstMoment, isTappingOn = touch.TappingSince < _shownAt;
    if (isTooSoon || isTappingOn) touch.GivesClick = false;
  }

  double _shownAt = 0;
};
