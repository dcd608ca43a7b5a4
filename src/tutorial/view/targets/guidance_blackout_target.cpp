#include "tutorial/view/targets/guidance_blackout_target.h"

#include "engine/scene/layout/rect_transform.h"

GuidanceBlackoutTarget& GuidanceBlackoutTarget::OverrideID(std::string newID) {
  if (_locked) throw InvalidOperationError(std::string(LockedText) + ".");
  _id = std::move(newID);
  return *this;
}
