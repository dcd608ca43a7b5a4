#pragma once
#include "engine/core/run/event.h"
#include "engine/scene/files/references.h"

class ButtonManager;
class MilestoneChecklistManager;
struct IExtensibleHUDSectionData;

// Keeps the checklist's button in the HUD's column, from when the player is given it until all goals are collected.
// It stands beside the HUD's view, which passes its taps on.
class MilestoneChecklistHUDButtonFactory : public Component {
 public:
  Event<> OnMilestoneClicked;

  void Initialise(Container& container) override;

 private:
  void HandleSetupComplete();
  void AddButtonIfDue();
  void HandleReadyStateChanged(bool);

  Template milestoneChecklistHUDPrefab;

  Maybe<IExtensibleHUDSectionData> _extensibleHUDSectionData;
  Maybe<MilestoneChecklistManager> _milestoneChecklistManager;
  Maybe<ButtonManager> _buttonManager;
  bool _isAdded = false;
  DESCRIBE(milestoneChecklistHUDPrefab)
};
