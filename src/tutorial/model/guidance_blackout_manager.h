/*
 * Holds the ids that the blackout may leave lit. A set is begun, filled in order of preference and
 * then finalised; until then the getters already show the changes, but no listener is told.
 */
#pragma once
#include "tutorial/model/i_guidance_blackout_manager.h"

class GuidanceBlackoutManager : public Tracked, public IGuidanceBlackoutManager {
 public:
  bool HasTarget() const override { return !_currentTargetIDs.empty(); }
  std::vector<std::string> CurrentTargets() const override { return _currentTargetIDs; }

  void StartNewGuidanceSet() override { _currentTargetIDs.clear(); }
  void AddGuidanceTarget(std::string_view target) override { _currentTargetIDs.emplace_back(target); }
  /* Listeners get a copy, so one that changes the targets in response doesn't alter the list being
     passed around. */
  void FinaliseGuidanceSet() override { OnTargetsChanged(CurrentTargets()); }

  void SetGuidanceTarget(std::string_view target) override;
  /* The view must have a guidance target, as its id is read at once. */
  void SetHint(const IGuidableObject& targetView) override { SetGuidanceTarget(targetView.GetGuidanceTarget()->ID()); }
  void ClearGuidanceTargets() override;

 private:
  std::vector<std::string> _currentTargetIDs;
};
