#pragma once
#include <optional>

#include "dogs/controller/behaviours/i_dog_behaviour.h"
#include "engine/core/run/container.h"
#include "engine/core/values/values.h"
#include "engine/sound/sound_instance.h"

class DogAnimationController;
class DogFocusController;
class DogInteractionManager;
class DogModel;
class InteractionEventManager;
struct IAudioInterface;
struct ICameraDragger;
struct IDogView;
struct IDogViewInteract;
struct Touch;

// A dog under the player's hand, from the first move of the finger until it is lifted. Rubbing adds up, to and fro or
// in short strokes with the finger lifted in between, and each time it is enough the dog has had one stroke.
class DogPettingBehaviour : public IDogBehaviour {
 public:
  using Factory = std::function<std::shared_ptr<DogPettingBehaviour>()>;

  explicit DogPettingBehaviour(Container& container);

  void Activate(DogController& controller) override;
  void Cleanup() override;
  void Update() override;

 protected:
  virtual void HandleDogPetting(IDogView& dogView, const Touch& touch);
  virtual void GiveReward();
  void HandleDogTapUp(IDogView& dogView, const Touch& touch);

  DogInteractionManager& _interactionManager;
  InteractionEventManager& _questManager;
  Handle<DogController> _dogController;
  Handle<IDogViewInteract> _dogView;
  Handle<DogModel> _dogModel;
  Handle<DogAnimationController> _dogAnimationController;

  // Rubbing is measured in diagonals of the petting area.
  float _rate = 0;  // for each move, smoothed
  float _accumedPetting = 0;
  float _minPettingDistance = 2;  // for a stroke
  float _lastPet = 0;             // what the last stroke was worth

 private:
  std::optional<Rect> GetPettingArea() const;
  void Rub(Vector2 finger, const Rect& area);
  void StopSound();

  DogFocusController& _dogFocusController;
  IAudioInterface& _audioInterface;
  const ICameraDragger& _cameraDragger;
  Vector2 _pettingCurrentPos;  // on the screen
  std::optional<SoundInstance> _loopingAudio;
  std::optional<double> _leftAt;  // when the finger left the dog, if it hasn't come back
};
