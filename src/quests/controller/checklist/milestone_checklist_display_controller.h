#pragma once
#include "quests/view/interfaces/i_milestone_checklist_display_view.h"
#include "ui/window_controller.h"

class GameServerData;
class IRewardManager;
class MilestoneChecklistManager;
struct ITutorialManager;

// The checklist's window, for as long as it is open: pays the goals that the player collects.
//
//   _inputController.TriggerButton(ButtonIDs::MILESTONECHECKLIST);
class MilestoneChecklistDisplayController : public WindowController<IMilestoneChecklistDisplayView> {
 public:
  explicit MilestoneChecklistDisplayController(Container& container);

 private:
  void Fill(IMilestoneChecklistDisplayView& view) override;
  void HandleOnCollectRequested(MilestoneChecklistNode& node);

  MilestoneChecklistManager& _milestoneChecklistManager;
  GameServerData& _gameServerData;
  IRewardManager& _rewardManager;
  ITutorialManager& _tutorialManager;
};
