#pragma once
#include "engine/core/run/event.h"
#include "engine/scene/drawing/label.h"

class DogLoyaltyManager;
class DogModel;

// The loyalty that a dog earns in a minute, looked at anew every second.
class StaticDogLoyaltyPerMinView : public Component {
 public:
  Event<float> OnLoyaltyChanged;  // the new rate

  void SetDog(Handle<DogModel> dog);  // none: it stops
  void UpdateDisplay();

  void Initialise(Container& container) override;
  void OnUpdate() override;

 private:
  void HandleXPChanged(int32_t, int32_t) { UpdateDisplay(); }

  float _updateDelay = 1;
  Handle<Label> _text;
  Handle<DogModel> _dogModel;
  double _lastUpdate = 0;
  float _previousLPM = 0;
  Maybe<DogLoyaltyManager> _dogLoyaltyManager;
  DESCRIBE(_updateDelay, _text)
};
