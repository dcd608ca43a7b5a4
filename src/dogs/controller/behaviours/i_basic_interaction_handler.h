#pragma once
#include <functional>
#include <memory>

#include "dogs/controller/behaviours/i_dog_behaviour.h"

// Listens to what the player does to a dog, for the behaviour that owns it, and names the behaviour that answers.
//
//   _handler = _interactionHandlerFactory(this, controller);
//   _handler->OnInterruptRequested.Add<&Dozing::HandleInterrupt>(*this);
//   _handler->Activate();
class IBasicInteractionHandler : public Tracked {
 public:
  virtual ~IBasicInteractionHandler() = default;

  Event<std::shared_ptr<IDogBehaviour>> OnInterruptRequested;

  virtual void Activate() = 0;
  virtual void Cleanup() = 0;  // the end of it: it neither hears nor says anything more
  virtual void Update() = 0;
};

// From the behaviour to which the dog returns after an interruption, if any, and the dog.
using IBasicInteractionHandlerFactory =
    std::function<std::shared_ptr<IBasicInteractionHandler>(Handle<IDogBehaviour>, DogController&)>;
