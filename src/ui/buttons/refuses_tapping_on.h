#pragma once
#include <limits>

#include "engine/core/run/clock.h"
#include "engine/scene/objects/component.h"
#include "engine/scene/touch/touch.h"

// For what spends gems, erases, allows or chooses, be it a button or a row of them. Whoever taps on at one place,
// without a pause, hasn't read what has come under the finger, and gives it no click.
//
//   <priceButton name="BuyButton"><ButtonView/><RefusesTappingOn/></priceButton>
class RefusesTappingOn : public Component, public ICatchHandler {
 public:
  float Seconds = std::numeric_limits<float>::infinity();  // since something else was touched: then it answers, too
  bool MayRepeat = false;  // the same thing may be wanted again and again, as what is sold by the piece

 private:
  static constexpr double LookTime = 0.4;  // nobody has read it sooner, whichever finger comes

  void OnEnable() override {
    _shownAt = Clock::UnscaledTime();
    if (!MayRepeat) Touches::TurnPage();
  }
  void OnCatch(Touch& touch) override {
    const bool isTooEarly = touch.PressedAt - _shownAt < LookTime;
    const bool tapsOn = touch.ElsewhereAt && touch.PressedAt - *touch.ElsewhereAt < Seconds;
    if (isTooEarly || tapsOn) touch.GivesClick = false;
    const bool isChosen = touch.GivesClick && touch.PressedObject && touch.PressedObject->IsIn(Owner());
    // Whoever came too early may go on tapping, and the next question may have the same button.
    if (!MayRepeat && (isTooEarly || isChosen)) Touches::TurnPage();
  }

  double _shownAt = 0;
  DESCRIBE(Seconds, MayRepeat)
};
