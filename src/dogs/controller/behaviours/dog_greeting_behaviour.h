#pragma once
#include "dogs/controller/behaviours/dog_walk_behaviour.h"
#include "dogs/model/dog_desire_state.h"

class TimeManager;
struct CellRange;
struct IDogView;
struct IDogViewInteract;

// A dog that welcomes the player. Near the door it waits for a tap, greets and strolls off; from anywhere else it only
// runs there. No dog takes this up by itself:
//
//   controller.SetBehaviour(_greetFactory());
class DogGreetingBehaviour : public IDogBehaviour {
 public:
  using Factory = std::function<std::shared_ptr<DogGreetingBehaviour>()>;

  explicit DogGreetingBehaviour(Container& container);

  static CellRange GetDestinationRect();

  void Activate(DogController& controller) override;
  void Cleanup() override;

 private:
  void HandleDogTapped(IDogView&) { HandleOnGreetingButtonPressed(); }
  void HandleOnGreetingButtonPressed();
  void HandleGreetingFinished();
  void HandleDesireChanged(DogDesireState oldDesire, DogDesireState newDesire);
  void WalkTo(Vector2Int cell, float velocity, std::shared_ptr<IDogBehaviour> returnTo);

  const TimeManager& _timeManager;
  DogPlaces& _dogPlaces;
  const DogWalkBehaviour::Factory& _walkFactory;

  Handle<DogModel> _dogModel;
  Handle<IDogViewInteract> _dogViewInteract;
  Handle<DogAnimationController> _dogAnimationController;
  bool _completed = false;
};
