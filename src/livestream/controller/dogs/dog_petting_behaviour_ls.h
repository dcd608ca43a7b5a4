#pragma once
#include "dogs/controller/behaviours/dog_petting_behaviour.h"

class LiveStreamExecutor;

// On air a short rub is a pat, and one is all that a rub gives, however long it lasts.
class DogPettingBehaviour_LS : public DogPettingBehaviour {
 public:
  explicit DogPettingBehaviour_LS(Container& container);

  void Cleanup() override;

 protected:
  void GiveReward() override;

 private:
  LiveStreamExecutor& _executor;
  bool _finished = false;
};
