/*
 * Shows the milestone checklist and pays for the goals that the player collects. Filling the
 * window subscribes to collect requests, hands over the list and may start a last tutorial. A
 * request then runs through the reward, the stored ID and the state of the node.
 */
#include "quests/controller/checklist/milestone_checklist_display_controller.h"

#include "app/state/game_server_data.h"
#include "economy/model/i_reward_manager.h"
#include "quests/model/progress/milestone_checklist_manager.h"
#include "tutorial/model/i_tutorial_manager.h"

namespace {

constexpr const char* Farewell = "TUTORIAL_MILESTONECHECKLIST";  // once all goals are met

}  // namespace

MilestoneChecklistDisplayController::MilestoneChecklistDisplayController(Container& container)
    : WindowController(container, UIScene::MilestoneChecklistDisplayUI, "MilestoneChecklistDisplayUI"),
      _milestoneChecklistManager(container.Get<MilestoneChecklistManager>()),
      _gameServerData(container.Get<GameServerData>()),
      _rewardManager(container.Get<IRewardManager>()),
      _tutorialManager(container.Get<ITutorialManager>()) {}

void MilestoneChecklistDisplayController::Fill(IMilestoneChecklistDisplayView& view) {
  view.OnCollectRequested.Add<&MilestoneChecklistDisplayController::HandleOnCollectRequested>(*this);
  view.SetupChecklist(_milestoneChecklistManager.Checklist());
  // This runs at every fill, so the second test keeps a finished checklist from starting a
  // completed tutorial again.
  if (_milestoneChecklistManager.ChecklistComplete() && !_gameServerData.TutorialData.IsCompleted(Farewell))
    _tutorialManager.StartTutorial(Farewell, true);
}

void MilestoneChecklistDisplayController::HandleOnCollectRequested(MilestoneChecklistNode& node) {
  _rewardManager.GiveReward(RewardTypes::HC, "HC", node.HCAmmount, RewardDisplayParams::None());
  // The ID goes into the game's data and the state into the node: change both together, or they
  // would disagree.
  _gameServerData.CollectedMilestoneChecklistRewards.push_back(node.ID);
  node.SetState(MilestoneChecklistState::Collected);
}
