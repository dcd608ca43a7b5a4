#pragma once
#include <algorithm>
#include <limits>

#include "engine/core/run/clock.h"
#include "engine/scene/objects/component.h"
#include "engine/scene/touch/touch.h"

// For what spends, erases, allows or chooses, be it a button or a row of them: nobody answers what they haven't read.
// It counts as new when it comes, and when a tap has cleared something away. Nobody is heard in its first moment.
// Whoever was tapping at its place before they could aim at it isn't heard until it could be read, and whoever taps on
// there in haste not until they slow down.
//
//   <priceButton name="BuyButton"><ButtonView/><RefusesTappingOn/></priceButton>
class RefusesTappingOn : public Component, public ICatchHandler {
 public:
  float Seconds = std::numeric_limits<float>::infinity();  // after which it hears everybody, where that does no harm

 private:
  static constexpr double Glance = 0.15, FirstMoment = 0.4, ReadingTime = 1.2;  // until it's aimed at, seen, and read

  void OnEnable() override {
    _shownAt = Clock::UnscaledTime();
    for (const Touch& touch : Touches::All())
      if (touch.PressedObject && touch.PressedObject->IsIn(Owner())) Touches::EndGesture(touch.Finger);  // came before
  }
  void OnCatch(Touch& touch) override {
    const double cameAt = std::max(_shownAt, touch.ClearedAt);
    const bool isChosen = touch.TappedSince - cameAt >= Glance;
    const double wait = isChosen ? FirstMoment : touch.IsHasty ? Seconds : std::min<double>(ReadingTime, Seconds);
    if (touch.PressedAt - cameAt >= wait) return;
    touch.GivesClick = false;
  }

  double _shownAt = 0;
  DESCRIBE(Seconds)
};
