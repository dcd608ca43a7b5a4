#pragma once
#include "dogs/controller/behaviours/i_basic_interaction_handler.h"
#include "engine/core/run/container.h"
#include "engine/core/values/random.h"

class DogAnimationController;

// A dog on air that is left to itself: it sits in its place, and now and then greets the audience.
class IdleBehaviour_LS : public IRootBehaviour {
 public:
  explicit IdleBehaviour_LS(Container& container);

  void Activate(DogController& controller) override;
  void Cleanup() override;
  void Update() override;

 private:
  void Sit();
  void HandleInterrupt(std::shared_ptr<IDogBehaviour> next) { OnBehaviourComplete(std::move(next)); }

  const IBasicInteractionHandlerFactory& _interactionHandlerFactory;
  Handle<DogAnimationController> _dogAnimationController;
  std::shared_ptr<IBasicInteractionHandler> _interactionHandler;  // while it runs
  Random _random;              // of its own: draws in every frame would unsettle those of the game's rules
  float _barkChance = 10'000;  // one in so many frames
};
