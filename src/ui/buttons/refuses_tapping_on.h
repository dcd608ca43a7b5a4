#pragma once
#include <algorithm>
#include <limits>

#include "engine/core/run/clock.h"
#include "engine/scene/objects/component.h"
#include "engine/scene/touch/touch.h"

// For what spends, erases, allows or chooses, be it a button or a row of them: nobody answers what they haven't read.
// It counts as new when it comes, and when a tap has cleared something away. Whoever was tapping at its place before it
// could be seen isn't heard until it could be read, and whoever taps on there in haste not until they slow down.
//
//   <priceButton name="BuyButton"><ButtonView/><RefusesTappingOn/></priceButton>
class RefusesTappingOn : public Component, public ICatchHandler {
 public:
  float Seconds = std::numeric_limits<float>::infinity();  // after which it hears everybody, where that does no harm

 private:
  static constexpr double FirstMoment = 0.4, ReadingTime = 1.2;  // until it could be seen, and read

  void OnEnable() override {
    _shownAt = Clock::UnscaledTime();
    for (const Touch& touch : Touches::All())
      if (touch.PressedObject && touch.PressedObject->IsIn(Owner())) Touches::EndGesture(touch.Finger);  // came before
  }
  void OnCatch(Touch& touch) override {
    const double cameAt = std::max(_shownAt, touch.ClearedAt);
    const bool isChosen = touch.TappedSince - cameAt >= FirstMoment;
    const double wait = touch.IsHasty ? Seconds : std::min<double>(ReadingTime, Seconds);
    if (isChosen || touch.PressedAt - cameAt >= wait) return;
    touch.GivesClick = false;
  }

  double _shownAt = 0;
  DESCRIBE(Seconds)
};
