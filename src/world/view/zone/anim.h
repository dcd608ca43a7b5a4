#pragma once
#include "engine/core/data/described.h"
#include "engine/scene/objects/component.h"

// Sends a wave through the state machines at and below its object, again and again: each in turn gets the trigger
// "DoAnimation". For bunting, or a row of flowers.
class Anim : public Component {
 public:
  float WaitBetween = 0.05f, WaitEnd = 0.5f;  // seconds: after each, and after the last

  void OnStart() override { Start(Wave()); }

 private:
  Task Wave();
  DESCRIBE(WaitBetween, WaitEnd)
};
