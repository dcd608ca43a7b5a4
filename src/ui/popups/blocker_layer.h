#pragma once
#include "engine/core/data/described.h"
#include "engine/scene/objects/component.h"
#include "engine/scene/touch/touch.h"

// Takes presses and drags and does nothing with them, so that what holds it doesn't get them.
class BlockerLayer : public Component, public IPressHandler, public IDragHandler {
 public:
  // Lays an unseen one over all that an element holds: neither that nor what lies behind can be touched any more.
  static void Cover(Object& element);

 private:
  void OnPress(Touch&) override {}
  void OnDrag(Touch&) override {}
  DESCRIBE()
};
