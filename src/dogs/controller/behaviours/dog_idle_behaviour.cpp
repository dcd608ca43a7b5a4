/*
 * Keeps a dog in changing poses and decides frame by frame whether it stays where it is. Activate
 * subscribes to the model and starts an interaction handler; Update runs that handler first, then
 * considers a walk, making room, and last a new pose or a bark. Changes in the model lead to a new
 * pose through ChangePoseUnlessBusy. The handler exists from Activate to Cleanup, and its absence
 * tells Update that the behaviour has ended.
 */
#include "dogs/controller/behaviours/dog_idle_behaviour.h"

#include "dogs/controller/life/dog_animation_controller.h"
#include "dogs/controller/life/dog_controller.h"
#include "dogs/model/dog_model.h"
#include "engine/core/run/clock.h"
#include "utility/values/math_extensions.h"
#include "world/controller/navigation/navigation_controller.h"
#include "world/model/dog_places.h"
#include "world/model/map_manager.h"

namespace {

constexpr int32_t WalkOdds = 2000, LieDownOdds = 2000, WakeUpOdds = 10'000;  // one in so many frames
// The odds fall from 10,000 to 500 in (10,000 - 500) / 475 = 20 seconds, so a bark becomes twenty
// times likelier in each frame if none comes before.
constexpr float BarkOddsAtBest = 500, BarkOddsFallPerSecond = 475, BarkSeconds = 0.8f;
constexpr double ChanceOfOtherPose = 0.9;  // else it sleeps, whatever it did

}  // namespace

DogIdleBehaviour::DogIdleBehaviour(Container& container)
    : _interactionHanderFactory(container.Get<IBasicInteractionHandlerFactory>()),
      _dogWalkFactory(container.Get<DogWalkBehaviour::Factory>()),
      _mapManager(container.Get<MapManager>()),
      _dogPlaces(container.Get<DogPlaces>()),
      _navigationController(container.Get<NavigationController>()) {}

void DogIdleBehaviour::Activate(DogController& controller) {
  _dogModel = &controller.Dog();
  _dogAnimationController = &controller.Animations();
  _basicInteractionHander = _interactionHanderFactory(this, controller);
  _dogModel->Busy.OnValueUpdated.Add<&DogIdleBehaviour::HandleBusyChanged>(*this);
  _dogModel->OnDesireChanged.Add<&DogIdleBehaviour::HandleDesireChanged>(*this);
  _dogModel->DesireActive.OnValueUpdated.Add<&DogIdleBehaviour::HandleDesireActiveChanged>(*this);
  // An answer that is still running keeps its animation, and the first pose waits for its end.
  if (_dogAnimationController->IsRunningShortAnimation())
    _dogAnimationController->OnShortAnimationFinished.Add<&DogIdleBehaviour::HandleAnswerFinished>(*this);
  else
    UpdateAnimations();
  // Subscribed before the handler is activated, so an interrupt raised during activation is heard.
  _basicInteractionHander->OnInterruptRequested.Add<&DogIdleBehaviour::HandleInterrupt>(*this);
  _basicInteractionHander->Activate();
}

void DogIdleBehaviour::Cleanup() {
  _dogModel->Busy.OnValueUpdated.Remove<&DogIdleBehaviour::HandleBusyChanged>(*this);
  _dogModel->OnDesireChanged.Remove<&DogIdleBehaviour::HandleDesireChanged>(*this);
  _dogModel->DesireActive.OnValueUpdated.Remove<&DogIdleBehaviour::HandleDesireActiveChanged>(*this);
  if (_dogAnimationController)
    _dogAnimationController->OnShortAnimationFinished.Remove<&DogIdleBehaviour::HandleAnswerFinished>(*this);
  std::exchange(_basicInteractionHander, nullptr)->Cleanup();
}

// Poses

// An answer to the player, such as a shake after a stroke or a game with a new toy, is played to its end.
void DogIdleBehaviour::ChangePoseUnlessBusy() {
  if (!_dogModel->Busy && !_dogAnimationController->IsRunningShortAnimation()) UpdateAnimations();
}

void DogIdleBehaviour::HandleAnswerFinished() {
  // Unsubscribing at once keeps the end of a later bark from changing the pose.
  _dogAnimationController->OnShortAnimationFinished.Remove<&DogIdleBehaviour::HandleAnswerFinished>(*this);
  UpdateAnimations();
}

void DogIdleBehaviour::UpdateAnimations() {
  // A sitting dog always lies down. A lying one sits up in about nine draws of ten and otherwise
  // stays down, so waking takes some 10,000 / 0.9 = 11,111 frames.
  _sitting = _random.Range(0.f, 1.f) <= ChanceOfOtherPose && !_sitting;
  if (!_dogModel->IsOnFurniture()) return PoseOnFloor();
  PoseOn(_mapManager.GetFurnitureOnCachedMap(_dogModel->FurnitureInstanceID));
}

void DogIdleBehaviour::PoseOn(const std::shared_ptr<FurnitureLocation>& piece) {
  if (!piece) {
    Log::Warning(Format(" Dog on Null furniture with instance ID: {0}", {_dogModel->FurnitureInstanceID.Value()}));
    _dogModel->FurnitureInstanceID = 0;
  }
  // An empty list must not reach the draw below, which would have nothing to index.
  if (!piece || !piece->Definition || piece->Definition->AllowedIdleAnimations.empty()) return PoseOnFloor();
  const std::vector<DogAnimations>& poses = piece->Definition->AllowedIdleAnimations;
  _dogAnimationController->SetAnimation(poses[_random.Next(static_cast<int32_t>(poses.size()))], true, false);
}

void DogIdleBehaviour::PoseOnFloor() {
  _dogAnimationController->SetAnimation(_sitting ? DogAnimations::SitFrontIdle : DogAnimations::LieFrontSleep, true,
                                        false);
}

// Whims

void DogIdleBehaviour::Update() {
  // The handler may raise an interrupt here; that completes this behaviour, and Cleanup empties
  // the field tested next.
  _basicInteractionHander->Update();
  if (!_basicInteractionHander) return;  // the cat came by

  const bool showsDesire = _dogModel->DesireActive && _dogModel->CurrentDesire() != DogDesireState::None;
  if (OneIn(WalkOdds) && !showsDesire) return Wander();
  if (!_dogModel->Busy && (_dogPlaces.IsInAnothersPlace(*_dogModel) || _dogPlaces.IsHidden(*_dogModel)) && MakeRoom())
    return;
  Fidget();
  _barkChance = std::max(_barkChance - BarkOddsFallPerSecond * Clock::Delta(), BarkOddsAtBest);
}

void DogIdleBehaviour::Wander() {
  const auto walk = _dogWalkFactory();
  // The walk gets this behaviour to return to in case the seat it picks is taken before it sets
  // out.
  walk->SetRandomParams(DogModel::WalkSpeed, _dogModel->Description->DogSize, shared_from_this());
  OnBehaviourComplete(walk);
}

// Of two dogs on one cell only one could be fed, and nobody can stroke who sits behind the desk or a settee. Where no
// way leads out of a gap it is put on the other side; false when the zone has no better place.
bool DogIdleBehaviour::MakeRoom() {
  const std::optional<Vector2Int> room = _dogPlaces.FindRoomFor(*_dogModel);
  if (!room || *room == _dogModel->CurrentGridPosition()) return false;
  const Vector2 cell = MathExtensions::ToVector2(*room);
  if (_navigationController.GetNavigationPath(_dogModel->CurrentGridPosition(), *room, _dogModel.Get())) {
    const auto walk = _dogWalkFactory();
    walk->SetParams(cell, DogModel::WalkSpeed, nullptr);
    OnBehaviourComplete(walk);
  } else {
    _dogModel->SetGridPosition(cell);
  }
  // True in both cases, so Update stops there: once a walk has taken over, it must not go on to
  // fidget.
  return true;
}

void DogIdleBehaviour::Fidget() {
  if (_dogAnimationController->IsRunningShortAnimation()) return;
  // _sitting sets the odds even on furniture, where the pose itself is drawn from the piece's own
  // list.
  if (OneIn(_sitting ? LieDownOdds : WakeUpOdds)) return UpdateAnimations();
  // Only a sitting dog barks. The draw falls below 1 about once in _barkChance frames.
  if (!_sitting || _random.Range(0.f, _barkChance) >= 1) return;
  _dogAnimationController->RunLoopedResponseAnimation(DogAnimations::Greet, BarkSeconds);
  _barkChance = BarkOddsAtFirst;
}
