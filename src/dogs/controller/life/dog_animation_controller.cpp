/*
 * Plays a dog's lasting animations and lays short answers over them. An answer first stores the
 * lasting animation, hides the bubble and stops taps; EndShortAnimation undoes all three, whether
 * the timer, the view's callback or a newer animation brought the end.
 */
#include "dogs/controller/life/dog_animation_controller.h"

#include <algorithm>

#include "dogs/model/dog_animation_mapping.h"
#include "dogs/view/interfaces/i_dog_view_interact.h"
#include "engine/core/run/clock.h"

DogAnimationController::DogAnimationController(IDogViewInteract& dogView) : _dogView(&dogView) {}

void DogAnimationController::SetAnimation(DogAnimations animationID, bool loop, bool immediate,
                                          Callback<DogAnimations> callback) {
  if (_isRunningShortAnimation) EndShortAnimation();
  if (animationID != _currentAnimation) _dogView->RunShortAudio(animationID);
  _currentAnimation = animationID;
  _dogView->SetAnimation(animationID, loop, immediate, std::move(callback));
}

void DogAnimationController::RunLoopedResponseAnimation(DogAnimations animation, float time) {
  PrepareShortAnimation();
  SetAnimation(animation, true, false);
  // Set only after SetAnimation, which would otherwise end the very answer that it is starting.
  _isRunningShortAnimation = true;
  _resetTimer = time;
}

void DogAnimationController::RunResponseOneShot(DogAnimations animation, Callback<DogAnimations> callback) {
  PrepareShortAnimation();
  const auto finish = [this, callback = std::move(callback), number = _shortAnimations](DogAnimations finished) {
    // An answer that was cut short fails this test, so its callback isn't called;
    // OnShortAnimationFinished has told of its end already.
    if (!_isRunningShortAnimation || number != _shortAnimations) return;
    EndShortAnimation();
    callback(finished);
  };
  const bool canStart = CanStart(animation);
  if (canStart) SetAnimation(animation, false, false, {*this, finish});
  _isRunningShortAnimation = true;
  // The flag must be up by now, or finish would return without calling back.
  if (!canStart) finish(animation);
}

void DogAnimationController::PrepareShortAnimation() {
  // Ending the old answer first brings the lasting animation back into _currentAnimation;
  // otherwise the old answer would be stored below as the one to return to.
  if (_isRunningShortAnimation) EndShortAnimation();
  ++_shortAnimations;
  _dogView->SetHideBubble(true);
  _dogView->EnableTaps(false);
  _lastAnimation = _currentAnimation;
}

// The view reports no end of an animation that the rig lacks, or that it was playing already.
bool DogAnimationController::CanStart(DogAnimations animation) const {
  return animation != _currentAnimation &&
         std::ranges::count(_dogView->GetValidAnimations(), DogAnimationMapping::Map(animation)) > 0;
}

void DogAnimationController::EndShortAnimation() {
  // Lowered before SetAnimation, which would call back into here without end.
  _isRunningShortAnimation = false;
  _resetTimer.reset();
  SetAnimation(_lastAnimation, true, false);
  _dogView->EnableTaps(true);
  _dogView->SetHideBubble(false);
  OnShortAnimationFinished();
}

void DogAnimationController::UpdateController() {
  // One-shots leave the timer empty and wait for the view instead.
  if (_resetTimer && (*_resetTimer -= Clock::Delta()) <= 0) EndShortAnimation();
}
