/*
 * Turns finger movement over a dog into strokes. Activate takes the focus and any stroke begun
 * earlier; HandleDogPetting hides the desire bubble and passes moves near the dog to Rub. Rub adds
 * a smoothed rate to _accumedPetting and calls GiveReward above the threshold, while Update lets
 * the rate fade. Lifting the finger picks a closing animation from the last reward, and Cleanup
 * hands the unfinished stroke back to the controller.
 */
#include "dogs/controller/behaviours/dog_petting_behaviour.h"

#include "app/audio/i_audio_interface.h"
#include "dogs/controller/life/dog_animation_controller.h"
#include "dogs/controller/life/dog_controller.h"
#include "dogs/controller/life/dog_focus_controller.h"
#include "dogs/model/dog_interaction_manager.h"
#include "dogs/model/dog_model.h"
#include "dogs/view/interfaces/i_dog_view_interact.h"
#include "engine/core/run/clock.h"
#include "engine/scene/touch/touch.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "world/view/interfaces/i_camera_dragger.h"

namespace {

// A finger that stops loses half its rate in about 14 frames, as 0.95 to the 14th is 0.49.
constexpr float PetDecay = 0.05f;  // of the rate, with each move and each frame
constexpr float ParticlesPerRate = 500;
constexpr float StrokeShown = 5;  // seconds after the last move
constexpr float LeastGoodPet = 0.1f;
constexpr float LongestSwing = 0.5f;  // seconds in which a wide stroke comes back to the dog

}  // namespace

DogPettingBehaviour::DogPettingBehaviour(Container& container)
    : _interactionManager(container.Get<DogInteractionManager>()),
      _questManager(container.Get<InteractionEventManager>()),
      _dogFocusController(container.Get<DogFocusController>()),
      _audioInterface(container.Get<IAudioInterface>()),
      _cameraDragger(container.Get<ICameraDragger>()) {}

void DogPettingBehaviour::Activate(DogController& controller) {
  _dogController = &controller;
  _dogView = controller.DogViewInteract();
  _dogModel = &controller.Dog();
  _dogAnimationController = &controller.Animations();
  _dogView->OnDragEvent.Add<&DogPettingBehaviour::HandleDogPetting>(*this);
  _dogView->OnDogTapUp.Add<&DogPettingBehaviour::HandleDogTapUp>(*this);
  _dogFocusController.FocusOnDog(_dogModel);
  _dogModel->Busy = true;
  // A stroke left at 1.5 of 2 goes on from there at the next petting.
  _accumedPetting = controller.BegunStroke;
}

void DogPettingBehaviour::Update() {
  _rate *= 1 - PetDecay;
  // _leftAt stays set, but a second StopSound finds no sound and does nothing; the next Rub starts
  // it anew.
  if (_leftAt && Clock::Time() - *_leftAt > LongestSwing) StopSound();
}

void DogPettingBehaviour::HandleDogPetting(IDogView&, const Touch& touch) {
  if (touch.Finger > 0) return;
  _dogModel->DesireActive = false;
  _dogModel->Busy = true;
  const std::optional<Rect> area = GetPettingArea();
  if (!area) return;
  const Vector2 finger = touch.Screen;
  if (finger.x > area->x && finger.x < area->MaxX() && finger.y > area->y && finger.y < area->MaxY())
    return Rub(finger, *area);
  // Only the first move outside sets the time, so more moves out there don't prolong the sound.
  if (!_leftAt) _leftAt = Clock::Time();
  _dogView->SetDuringPettingParticlesRate(_rate);
}

// Twice the dog's box, on the screen: in the world a camera that moves under a still finger would count as rubbing.
std::optional<Rect> DogPettingBehaviour::GetPettingArea() const {
  const auto bounds = _dogView->GetBounds();
  if (!bounds) return std::nullopt;
  const Vector2 lowerLeft = _cameraDragger.WorldToScreenPosition((*bounds)[0]);
  const Vector2 size = _cameraDragger.WorldToScreenPosition((*bounds)[1]) - lowerLeft;
  // A box from 100 to 160 gives 70 to 190: half its size is added on each side.
  return Rect{lowerLeft.x - size.x / 2, lowerLeft.y - size.y / 2, size.x * 2, size.y * 2};
}

void DogPettingBehaviour::Rub(Vector2 finger, const Rect& area) {
  _leftAt.reset();
  _dogAnimationController->SetAnimation(DogAnimations::PettingMinigameSuccess, true, true);
  if (!_loopingAudio) _loopingAudio = _audioInterface.PlayEvent("event:/SFX/Quest/PettingGame");

  // Moves outside the area leave _pettingCurrentPos alone, so a swing counts as the straight line
  // from the last point inside to the point of return.
  const float moved = Distance(std::exchange(_pettingCurrentPos, finger), finger) / Length({area.width, area.height});
  // From rest, a move of 0.2 diagonals gives a rate of 0.05 * 0.2 = 0.01, and that much is added
  // to the stroke.
  _rate = _rate * (1 - PetDecay) + PetDecay * moved;
  _accumedPetting += _rate;
  // At 0 the dog has had all its strokes: no meter is shown, though rubbing still adds up to
  // GiveReward.
  const auto strokesWanted = static_cast<float>(_dogModel->MaxPettingCharges() - _dogModel->CurrentPettingCharges());
  _dogView->SetDuringPettingParticlesRate(_rate * ParticlesPerRate * strokesWanted);
  if (strokesWanted > 0) _dogView->ShowStroke(std::min(_accumedPetting / _minPettingDistance, 1.f), StrokeShown);
  if (_accumedPetting > _minPettingDistance) GiveReward();
}

void DogPettingBehaviour::GiveReward() {
  Log::Plain("Give dog affection for petting");
  _lastPet = _interactionManager.PetDog(*_dogModel);
  // A pet worth nothing counts for no quest, but the stroke is used up and the dog's info opens
  // all the same.
  if (_lastPet > 0) {
    _dogView->PlayAffectionGainParticles(_lastPet);
    _questManager.ObserveInteraction(InteractionIDs::PET_ANY, 1);
    _questManager.ObserveInteraction(InteractionIDs::PET_DOGID_ANY(_dogModel->ID), 1);
  }
  _dogView->OpenDogInfo();
  _accumedPetting = _rate = 0;
}

void DogPettingBehaviour::HandleDogTapUp(IDogView&, const Touch& touch) {
  if (touch.Finger > 0) return;
  // Before the first reward _lastPet is 0, which gives the failing animation. It starts before the
  // behaviour completes, so that DogIdleBehaviour, if it follows, can find it running and let it
  // play out.
  _dogAnimationController->RunResponseOneShot(_lastPet > LeastGoodPet ? DogAnimations::PettingMinigamePostSuccess
                                                                      : DogAnimations::PettingMinigamePostFail);
  OnBehaviourComplete(nullptr);
}

void DogPettingBehaviour::StopSound() {
  if (_loopingAudio) _audioInterface.StopEvent(*std::exchange(_loopingAudio, std::nullopt));
}

// However it ends, the bubble is back a frame later.
void DogPettingBehaviour::Cleanup() {
  if (_dogView) {
    _dogView->OnDragEvent.Remove<&DogPettingBehaviour::HandleDogPetting>(*this);
    _dogView->OnDogTapUp.Remove<&DogPettingBehaviour::HandleDogTapUp>(*this);
    _dogView->SetDuringPettingParticlesRate(0);
  }
  _dogController->BegunStroke = _accumedPetting;
  // Tied to the dog and holding its own handle, so it doesn't depend on this behaviour still being
  // there.
  Frame::Tasks().After(*_dogModel, NextFrame(), [dog = _dogModel] { dog->DesireActive = true; });
  // Focus that has moved to another dog meanwhile is left alone.
  if (_dogFocusController.GetFocusedDogController() == _dogModel) _dogFocusController.UnFocusDog();
  _dogModel->Busy = false;
  StopSound();
}
