#pragma once
#include "dogs/controller/behaviours/basic_interaction_hander.h"

// How a dog on air answers the player: to rubbing, and to an item that comes near. Taps mean nothing here.
class InteractionHandler_LS : public BasicInteractionHander {
 public:
  using BasicInteractionHander::BasicInteractionHander;

 protected:
  void HandleDogTappedNoLoop(IDogView&) override {}
};
