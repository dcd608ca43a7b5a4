#pragma once
#include "app/controllers/controller_base.h"
#include "quests/view/interfaces/i_milestone_checklist_display_view.h"

class GameServerData;
class IRewardManager;
class ISceneLoader;
class MilestoneChecklistManager;
struct ITutorialManager;

// The checklist's window, for as long as it is open: pays the goals that the player collects.
//
//   _inputController.TriggerButton(ButtonIDs::MILESTONECHECKLIST);
class MilestoneChecklistDisplayController : public ControllerBase {
 public:
  explicit MilestoneChecklistDisplayController(Container& container);

  Event<> OnLoadingComplete;

 private:
  void SetupViews() override;
  void OnViewLoaded(Handle<IMilestoneChecklistDisplayView> view);
  void HandleOnCollectRequested(MilestoneChecklistNode& node);
  void CleanupViews() override;

  ISceneLoader& _sceneLoader;
  MilestoneChecklistManager& _milestoneChecklistManager;
  GameServerData& _gameServerData;
  IRewardManager& _rewardManager;
  ITutorialManager& _tutorialManager;
  Handle<IMilestoneChecklistDisplayView> _view;
};
