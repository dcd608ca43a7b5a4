/*
 * Lets a dog wait for the player and greet on a tap. Activate subscribes to desire changes and
 * taps, then either holds a waiting pose, if the dog is inside the rectangle, or asks for a free
 * cell there and hands over to a running walk. A tap sets _completed, updates the model and starts
 * the greeting; the end of that animation leads to a stroll. A desire other than greeting ends the
 * wait, and Cleanup undoes the subscriptions.
 */
#include "dogs/controller/behaviours/dog_greeting_behaviour.h"

#include "app/time/time_manager.h"
#include "dogs/controller/life/dog_animation_controller.h"
#include "dogs/controller/life/dog_controller.h"
#include "dogs/model/dog_model.h"
#include "dogs/view/interfaces/i_dog_view_interact.h"
#include "utility/values/math_extensions.h"
#include "world/model/dog_places.h"

using MathExtensions::ToVector2;

namespace {

constexpr Vector2Int FirstCell{1, 5}, LastCell{12, 16};  // of where it waits
constexpr float RunningSpeed = 4 * DogModel::WalkSpeed;
constexpr float GreetingSeconds = 2;
constexpr double MinutesToNextGreeting = 60;

}  // namespace

DogGreetingBehaviour::DogGreetingBehaviour(Container& container)
    : _timeManager(container.Get<TimeManager>()),
      _dogPlaces(container.Get<DogPlaces>()),
      _walkFactory(container.Get<DogWalkBehaviour::Factory>()) {}

CellRange DogGreetingBehaviour::GetDestinationRect() { return {FirstCell, LastCell}; }

void DogGreetingBehaviour::Activate(DogController& controller) {
  _dogModel = &controller.Dog();
  _dogViewInteract = controller.DogViewInteract();
  _dogAnimationController = &controller.Animations();
  _dogModel->OnDesireChanged.Add<&DogGreetingBehaviour::HandleDesireChanged>(*this);
  _dogViewInteract->OnDogClick.Add<&DogGreetingBehaviour::HandleDogTapped>(*this);
  _completed = false;

  const Vector2Int cell = _dogModel->CurrentGridPosition();
  // Both corners belong to the rectangle: a dog on (12, 16) waits, one on (13, 16) has to run.
  if (cell.x >= FirstCell.x && cell.x <= LastCell.x && cell.y >= FirstCell.y && cell.y <= LastCell.y)
    return _dogAnimationController->SetAnimation(DogAnimations::GreetPre, true, false);
  _dogPlaces.GetFreeSpot({*this, [this](Vector2Int to) { WalkTo(to, RunningSpeed, shared_from_this()); }},
                         {.Area = GetDestinationRect()});
}

void DogGreetingBehaviour::HandleOnGreetingButtonPressed() {
  // A second tap finds _completed set and does nothing. The flag goes up before the model is
  // written, so a desire change raised by these writes is ignored in HandleDesireChanged.
  if (std::exchange(_completed, true)) return;
  _dogModel->GreetingInteractionRequested = false;
  _dogModel->NextGreetTime = _timeManager.GetTime().AddMinutes(MinutesToNextGreeting);
  _dogModel->DesireActive = false;
  _dogAnimationController->RunLoopedResponseAnimation(DogAnimations::Greet, GreetingSeconds);
  _dogAnimationController->OnShortAnimationFinished.Add<&DogGreetingBehaviour::HandleGreetingFinished>(*this);
}

void DogGreetingBehaviour::HandleGreetingFinished() {
  _dogPlaces.GetFreeSpot({*this, [this](Vector2Int to) { WalkTo(to, DogModel::WalkSpeed, nullptr); }});
}

void DogGreetingBehaviour::HandleDesireChanged(DogDesireState, DogDesireState newDesire) {
  // After the tap the greeting runs on, whatever the dog wants next.
  if (_completed) return;
  _dogModel->DesireActive = true;
  if (newDesire != DogDesireState::WantsGreeting) OnBehaviourComplete(nullptr);
}

void DogGreetingBehaviour::WalkTo(Vector2Int cell, float velocity, std::shared_ptr<IDogBehaviour> returnTo) {
  const auto walk = _walkFactory();
  walk->SetParams(ToVector2(cell), velocity, std::move(returnTo));
  OnBehaviourComplete(walk);
}

void DogGreetingBehaviour::Cleanup() {
  _dogModel->OnDesireChanged.Remove<&DogGreetingBehaviour::HandleDesireChanged>(*this);
  // The tap switched DesireActive off, so it is switched on again here, however the greeting
  // ended.
  if (_completed) _dogModel->DesireActive = true;
  if (_dogViewInteract) _dogViewInteract->OnDogClick.Remove<&DogGreetingBehaviour::HandleDogTapped>(*this);
  // Added only after a tap, so this also runs when there is nothing to remove.
  if (_dogAnimationController)
    _dogAnimationController->OnShortAnimationFinished.Remove<&DogGreetingBehaviour::HandleGreetingFinished>(*this);
}
