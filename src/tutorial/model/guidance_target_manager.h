/*
 * Remembers where the guiding hand points and how it moves there. Callers begin a set, add to it
 * and finalise it, which is when listeners hear of it; whoever asks through the getters sees the
 * stored state at once.
 */
#pragma once
#include "tutorial/model/i_guidance_target_manager.h"

class GuidanceTargetManager : public Tracked, public IGuidanceTargetManager {
 public:
  using IGuidanceTargetManager::AddGuidanceTarget, IGuidanceTargetManager::SetGuidanceTarget;

  // Already true for a set that hasn't been finalised.
  bool HasTarget() const override { return !_currentTargetIDs.empty(); }
  std::vector<std::string> CurrentTargets() const override { return _currentTargetIDs; }
  // The gesture at a position belongs to the target at the same position in CurrentTargets.
  std::vector<GuidanceType> CurrentGuidanceTypes() const override { return _currentGuidanceTypes; }

  void StartNewGuidanceSet() override;
  void AddGuidanceTarget(std::string target, GuidanceType type) override;
  void FinaliseGuidanceSet() override;

  void SetGuidanceTarget(std::string target, GuidanceType type) override;
  // None changes nothing, so an earlier hint stays.
  void SetHint(Maybe<const IGuidableObject> targetView) override;
  void ClearGuidanceTargets() override;

 private:
  std::vector<std::string> _currentTargetIDs;
  std::vector<GuidanceType> _currentGuidanceTypes;  // one for each
};
