#pragma once
#include <cstdint>
#include <optional>

#include "app/controllers/controller_base.h"
#include "content/rows/dogs/dog_animations.h"
#include "engine/core/run/callback.h"

struct IDogViewInteract;

// What a dog's behaviours show goes through here: a lasting animation, or a short answer, for which the bubble makes
// way and after which the dog goes on with what it did. Any new animation ends an answer under way.
//
//   _dogAnimationController->RunLoopedResponseAnimation(DogAnimations::Greet, 0.8f);
class DogAnimationController : public ControllerBase {
 public:
  explicit DogAnimationController(IDogViewInteract& dogView);

  void SetAnimation(DogAnimations animationID, bool loop, bool immediate, Callback<DogAnimations> callback = {});

  void RunLoopedResponseAnimation(DogAnimations animation, float time);
  // Calls back when it has played to its end; inside the call when the dog can't play it.
  void RunResponseOneShot(DogAnimations animation, Callback<DogAnimations> callback = {});
  void EndShortAnimation();
  bool IsRunningShortAnimation() const { return _isRunningShortAnimation; }
  Event<> OnShortAnimationFinished;  // however it ended

  void UpdateController() override;

 private:
  void PrepareShortAnimation();
  bool CanStart(DogAnimations animation) const;

  Handle<IDogViewInteract> _dogView;
  DogAnimations _currentAnimation{}, _lastAnimation{};  // the latter is to come back
  bool _isRunningShortAnimation = false;
  std::optional<float> _resetTimer;  // seconds left of a timed one
  uint32_t _shortAnimations = 0;     // tells the end of this one from the late end of an earlier one
};
