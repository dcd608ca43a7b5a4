/*
 * Replaces or empties the whole set of blackout targets in one call and reports the result to the
 * listeners.
 */
#include "tutorial/model/guidance_blackout_manager.h"

#include "engine/core/log/log.h"

void GuidanceBlackoutManager::SetGuidanceTarget(std::string_view target) {
  Log::Plain("#Guidance# Setting Blackout Guidance: " + std::string(target));
  _currentTargetIDs = {std::string(target)};
  FinaliseGuidanceSet();
}

// Listeners hear of this as an empty list.
void GuidanceBlackoutManager::ClearGuidanceTargets() {
  StartNewGuidanceSet();
  FinaliseGuidanceSet();
}
