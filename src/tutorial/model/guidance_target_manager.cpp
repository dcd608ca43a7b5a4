/*
 * Keeps the hand's targets and their gestures in two lists and announces them together. The calls
 * for a single target and for clearing run through the same three steps as a set built by hand.
 */
#include "tutorial/model/guidance_target_manager.h"

#include "engine/core/log/log.h"

void GuidanceTargetManager::StartNewGuidanceSet() {
  // Both lists are emptied and filled together, or a target would get another one's gesture.
  _currentTargetIDs.clear();
  _currentGuidanceTypes.clear();
}

void GuidanceTargetManager::AddGuidanceTarget(std::string target, GuidanceType type) {
  _currentTargetIDs.push_back(std::move(target));
  _currentGuidanceTypes.push_back(type);
}

void GuidanceTargetManager::FinaliseGuidanceSet() { OnTargetsChanged(CurrentTargets(), CurrentGuidanceTypes()); }

void GuidanceTargetManager::SetGuidanceTarget(std::string target, GuidanceType type) {
  // An empty id leaves the present targets alone; ClearGuidanceTargets is the way to remove them.
  if (target.empty()) return;
  // Logged first, because the text is moved away below.
  Log::Plain("#Guidance# Setting Guidance: " + target);
  StartNewGuidanceSet();
  AddGuidanceTarget(std::move(target), type);
  FinaliseGuidanceSet();
}

void GuidanceTargetManager::SetHint(Maybe<const IGuidableObject> targetView) {
  if (targetView) SetGuidanceTarget(targetView->GetGuidanceTarget()->ID(), GuidanceType::TAP);
}

void GuidanceTargetManager::ClearGuidanceTargets() {
  StartNewGuidanceSet();
  FinaliseGuidanceSet();
}
