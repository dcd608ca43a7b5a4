/*
 * Gives a target its id from code, and throws once it is registered.
 */
#include "tutorial/view/targets/guidance_blackout_target.h"

GuidanceBlackoutTarget& GuidanceBlackoutTarget::OverrideID(std::string newID) {
  if (_locked) throw InvalidOperationError(std::string(LockedText) + ".");
  _id = std::move(newID);
  return *this;
}
