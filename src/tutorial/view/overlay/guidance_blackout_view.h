#pragma once
#include "engine/scene/drawing/image.h"
#include "tutorial/view/overlay/guidance_overlay.h"

class IGuidanceBlackoutManager;
class InteractionEventManager;
struct IButtonView;

// Darkens the screen around one target. Its template is as large as that target, has the hole's picture at
// "Rotator/Cutout", and a dark layer that reaches far beyond. It takes taps only when somebody waits for one.
class GuidanceBlackoutView : public GuidanceOverlay {
 public:
  void Initialise(Container& container) override;
  void OnCreate() override;

 private:
  void HandleTargetsChanged(const std::vector<std::string>& ids);
  void Recheck() override;
  void MakeBlackout();
  void RemoveBlackout();
  void Place() override;
  void HandleTap(IButtonView& button);

  Template _blackoutGuidancePrefab;

  Maybe<IGuidanceBlackoutManager> _manager;
  Maybe<IGuidanceBlackoutTargetRegistry> _registry;
  Maybe<InteractionEventManager> _interactionEventManager;
  Handle<Object> _spawnedGuidance;
  Handle<IGuidanceBlackoutTarget> _currentTarget;
  std::string _targetString;
  DESCRIBE_MORE(GuidanceOverlay, _blackoutGuidancePrefab)
};
