#pragma once
#include "dogs/controller/behaviours/i_dog_behaviour.h"

// A dog says hello to the cat that walks by, and goes on with what it did.
class DogGreetVideoCatBehaviour : public IDogBehaviour {
 public:
  using Factory = std::function<std::shared_ptr<DogGreetVideoCatBehaviour>()>;

  void SetReturnTo(std::shared_ptr<IDogBehaviour> returnTo);

  void Activate(DogController& controller) override;
  void Cleanup() override {}

 private:
  std::shared_ptr<IDogBehaviour> _returnTo;
};
