/*
 * Keeps a dog seated, with random changes of pose and barks, until its interaction handler asks
 * for another behaviour. Activate creates and starts that handler, and Cleanup must follow once to
 * stop it and let it go.
 */
#include "livestream/controller/dogs/idle_behaviour_ls.h"

#include <algorithm>

#include "dogs/controller/life/dog_animation_controller.h"
#include "dogs/controller/life/dog_controller.h"
#include "engine/core/run/clock.h"

namespace {

constexpr int32_t NewPoseOdds = 2000;  // one in so many frames
constexpr float BarkOddsAfterBark = 5000, BarkOddsAtBest = 500, BarkOddsFallPerSecond = 475, BarkSeconds = 0.8f;
constexpr float ChanceOfCuriousPose = 0.1f;

}  // namespace

IdleBehaviour_LS::IdleBehaviour_LS(Container& container)
    : _interactionHandlerFactory(container.Get<IBasicInteractionHandlerFactory>()) {}

void IdleBehaviour_LS::Activate(DogController& controller) {
  _dogAnimationController = &controller.Animations();
  _interactionHandler = _interactionHandlerFactory(this, controller);
  Sit();
  // Subscribing before the handler is activated means that no request can be missed.
  _interactionHandler->OnInterruptRequested.Add<&IdleBehaviour_LS::HandleInterrupt>(*this);
  _interactionHandler->Activate();
}

void IdleBehaviour_LS::Sit() {
  const bool isHappy = _random.Range(0.f, 1.f) > ChanceOfCuriousPose;
  _dogAnimationController->SetAnimation(isHappy ? DogAnimations::SitFrontHappy : DogAnimations::SitFrontCurious, true,
                                        false);
}

void IdleBehaviour_LS::Update() {
  // A frame that picks a new pose doesn't draw for a bark as well.
  if (_random.Next(NewPoseOdds) == 0) {
    Sit();
  } else if (_random.Range(0.f, _barkChance) < 1 && !_dogAnimationController->IsRunningShortAnimation()) {
    _dogAnimationController->RunLoopedResponseAnimation(DogAnimations::Greet, BarkSeconds);
    _barkChance = BarkOddsAfterBark;
  }
  // A bark comes when a draw between 0 and _barkChance is below 1, so a lower value means more
  // barks. After a bark it falls from 5000 by 475 a second and reaches its floor of 500 in about
  // 9.5 seconds; from the initial 10000 it takes 20.
  _barkChance = std::max(_barkChance - BarkOddsFallPerSecond * Clock::Delta(), BarkOddsAtBest);
}

void IdleBehaviour_LS::Cleanup() { std::exchange(_interactionHandler, nullptr)->Cleanup(); }
