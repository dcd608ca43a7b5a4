#pragma once
#include "engine/scene/files/references.h"
#include "engine/scene/touch/touch.h"

// Tells when a finger comes down on its object and when it leaves the screen, for what goes on while a button is held.
//
//   <PressActions Pressed="ShopView.HandleOnPlusHolding" Released="ShopView.TapReleased"/>
class PressActions : public Component, public IPressHandler {
  void OnPress(Touch&) override { Pressed(); }
  void OnRelease(Touch&) override { Released(); }

  Actions Pressed, Released;
  DESCRIBE(Pressed, Released)
};
