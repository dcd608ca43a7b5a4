#pragma once
#include <limits>

#include "engine/scene/objects/component.h"
#include "engine/scene/touch/touch.h"

// For what spends gems, erases, allows or chooses, be it a button or a row of them. Whoever taps on at one place,
// without a pause, hasn't read what has come under the finger, and gives it no click.
//
//   <priceButton name="BuyButton"><ButtonView/><RefusesTappingOn/></priceButton>
class RefusesTappingOn : public Component, public ICatchHandler {
 public:
  float Seconds = std::numeric_limits<float>::infinity();  // since something else was touched: then it answers, too

 private:
  void OnEnable() override { Touches::TurnPage(); }
  void OnCatch(Touch& touch) override {
    if (touch.PressedAt - touch.ElsewhereAt < Seconds)
      touch.GivesClick = false;
    else if (touch.PressedObject && touch.PressedObject->IsIn(Owner()))
      Touches::TurnPage();  // the next question may have the same button
  }

  DESCRIBE(Seconds)
};
