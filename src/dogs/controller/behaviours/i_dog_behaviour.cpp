/*
 * Refuses a behaviour as its own successor, compared by address; null passes.
 */
#include "dogs/controller/behaviours/i_dog_behaviour.h"

#include "engine/core/log/log.h"

bool IDogBehaviour::CanReturnTo(const std::shared_ptr<IDogBehaviour>& other) const {
  if (other.get() == this) Log::Error("Tried to cause behav loop");
  return other.get() != this;
}
