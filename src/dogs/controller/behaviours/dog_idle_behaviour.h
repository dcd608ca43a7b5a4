#pragma once
#include "dogs/controller/behaviours/dog_walk_behaviour.h"
#include "dogs/controller/behaviours/i_basic_interaction_handler.h"
#include "dogs/model/dog_desire_state.h"
#include "engine/core/values/random.h"

// A dog left to itself in the sanctuary: it sits or sleeps, barks now and then, and when it wants nothing of the player
// it goes somewhere else.
class DogIdleBehaviour : public IRootBehaviour {
 public:
  explicit DogIdleBehaviour(Container& container);

  void Activate(DogController& controller) override;
  void Cleanup() override;
  void Update() override;

 protected:
  virtual void UpdateAnimations();  // takes another pose

 private:
  static constexpr float BarkOddsAtFirst = 10'000;

  void HandleBusyChanged(bool, bool) { ChangePoseUnlessBusy(); }
  void HandleDesireChanged(DogDesireState, DogDesireState) { ChangePoseUnlessBusy(); }
  void HandleDesireActiveChanged(bool, bool) { ChangePoseUnlessBusy(); }
  void HandleInterrupt(std::shared_ptr<IDogBehaviour> next) { OnBehaviourComplete(std::move(next)); }
  void ChangePoseUnlessBusy();
  void HandleAnswerFinished();
  void PoseOn(const std::shared_ptr<FurnitureLocation>& piece);
  void PoseOnFloor();
  void Wander();
  bool MakeRoom();
  void Fidget();
  bool OneIn(int32_t odds) { return _random.Next(odds) == 0; }

  const IBasicInteractionHandlerFactory& _interactionHanderFactory;
  const DogWalkBehaviour::Factory& _dogWalkFactory;
  MapManager& _mapManager;
  const DogPlaces& _dogPlaces;
  NavigationController& _navigationController;

  Handle<DogModel> _dogModel;
  Handle<DogAnimationController> _dogAnimationController;
  std::shared_ptr<IBasicInteractionHandler> _basicInteractionHander;  // while it runs
  Random _random;  // of its own: draws in every frame would unsettle those of the game's rules
  bool _sitting = false;
  float _barkChance = BarkOddsAtFirst;  // one in so many frames
};
