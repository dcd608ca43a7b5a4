#pragma once
#include <string>
#include <vector>

#include "engine/core/run/event.h"
#include "tutorial/model/guidance_target_name.h"
#include "tutorial/model/i_guidable_object.h"

// Says where the guiding hand points: at the first of a set of targets that can be seen. Those that aren't there
// yet are waited for, and a set holds until it is replaced or cleared.
//
//   _pointer.SetGuidanceTarget(GuidanceTargetName::KITCHEN_DOOR, GuidanceType::TAP);
//   _pointer.StartNewGuidanceSet(); _pointer.AddGuidanceTarget(...); ...; _pointer.FinaliseGuidanceSet();
class IGuidanceTargetManager {
 public:
  virtual ~IGuidanceTargetManager() = default;

  Event<const std::vector<std::string>&, const std::vector<GuidanceType>&> OnTargetsChanged;
  Event<> OnTargetTouched;    // by a finger that came down on what the hand points at
  bool HideGuidance = false;  // while a guide speaks
  bool IsHandVisible = false;
  bool IsButtonHidden = false;  // the one that the hand would point at

  virtual bool HasTarget() const = 0;
  virtual std::vector<std::string> CurrentTargets() const = 0;
  virtual std::vector<GuidanceType> CurrentGuidanceTypes() const = 0;

  virtual void StartNewGuidanceSet() = 0;
  virtual void AddGuidanceTarget(std::string target, GuidanceType type) = 0;
  void AddGuidanceTarget(GuidanceTargetName name, GuidanceType type) { AddGuidanceTarget(NameOf(name), type); }
  virtual void FinaliseGuidanceSet() = 0;

  virtual void SetGuidanceTarget(std::string target, GuidanceType type) = 0;  // an empty id changes nothing
  void SetGuidanceTarget(GuidanceTargetName name, GuidanceType type) { SetGuidanceTarget(NameOf(name), type); }
  virtual void SetHint(Maybe<const IGuidableObject> targetView) = 0;  // a tap on that view, if there is one
  virtual void ClearGuidanceTargets() = 0;
};
