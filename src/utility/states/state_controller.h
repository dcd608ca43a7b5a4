#pragma once
#include "engine/core/run/event.h"

// Tells when a state of a FiniteStateMachine begins and ends.
class StateController {
 public:
  Event<> OnEntered, OnExited;

  void Enter() const { OnEntered(); }
  void Exit() const { OnExited(); }
};
