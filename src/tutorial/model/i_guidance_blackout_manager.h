#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/run/callback.h"
#include "engine/core/run/event.h"
#include "tutorial/model/i_guidable_object.h"

// Darkens all of the screen but one place: the first of a set of targets that can be seen.
//
//   _blackout.OnClickCallback = {*this, [this] { _blackout.ClearGuidanceTargets(); }};
//   _blackout.SetGuidanceTarget(GuidanceBlackoutTargetName::LS_TIMER);
class IGuidanceBlackoutManager {
 public:
  virtual ~IGuidanceBlackoutManager() = default;

  Event<const std::vector<std::string>&> OnTargetsChanged;
  Callback<> OnClickCallback;  // to be set before the targets; without one, taps go through to the game
  bool HideGuidance = false;

  virtual bool HasTarget() const = 0;
  virtual std::vector<std::string> CurrentTargets() const = 0;

  virtual void StartNewGuidanceSet() = 0;
  virtual void AddGuidanceTarget(std::string_view target) = 0;
  virtual void FinaliseGuidanceSet() = 0;

  virtual void SetGuidanceTarget(std::string_view target) = 0;
  virtual void SetHint(const IGuidableObject& targetView) = 0;
  virtual void ClearGuidanceTargets() = 0;
};
