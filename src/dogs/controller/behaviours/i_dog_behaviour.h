#pragma once
#include <functional>
#include <memory>

#include "engine/core/run/event.h"

class DogController;

// What a dog is doing. Its controller runs one at a time; that one ends by naming the next:
//
//   OnBehaviourComplete(_returnTo);  // null: the dog goes back to its own life
//
// The clean-up runs inside that call, which may itself lie inside Activate. One that has been cleaned up may be
// activated again, and plans anew from where the dog is then.
class IDogBehaviour : public Tracked, public std::enable_shared_from_this<IDogBehaviour> {
 public:
  virtual ~IDogBehaviour() = default;

  Event<std::shared_ptr<IDogBehaviour>> OnBehaviourComplete;  // who listens hears of this activation only

  virtual void Activate(DogController& controller) = 0;
  virtual void Cleanup() = 0;
  virtual void Update() {}  // every frame

 protected:
  // Whether another may come after this one; it is logged when not.
  bool CanReturnTo(const std::shared_ptr<IDogBehaviour>& other) const;
};

// What the dogs of a scene do when they are left alone.
class IRootBehaviour : public IDogBehaviour {
 public:
  using Factory = std::function<std::shared_ptr<IRootBehaviour>()>;
};
