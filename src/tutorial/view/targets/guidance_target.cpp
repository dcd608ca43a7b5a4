/*
 * Renames a target after taking it out of the registry, and throws if it is still locked.
 */
#include "tutorial/view/targets/guidance_target.h"

#include "engine/core/data/text.h"

GuidanceTarget& GuidanceTarget::OverrideID(std::string newID) {
  Deregister();
  if (_locked) throw InvalidOperationError(Format("{0} ({1}->{2}).", {LockedText, _id, newID}));
  _id = std::move(newID);
  return *this;
}
