#include "quests/controller/checklist/milestone_checklist_display_controller.h"

#include "app/state/game_server_data.h"
#include "economy/model/i_reward_manager.h"
#include "quests/model/progress/milestone_checklist_manager.h"
#include "tutorial/model/i_tutorial_manager.h"
#include "ui/scenes/i_scene_loader.h"

namespace {

constexpr const char* Farewell = "TUTORIAL_MILESTONECHECKLIST";  // once all goals are met

}  // namespace

MilestoneChecklistDisplayController::MilestoneChecklistDisplayController(Container& container)
    : _sceneLoader(container.Get<ISceneLoader>()),
      _milestoneChecklistManager(container.Get<MilestoneChecklistManager>()),
      _gameServerData(container.Get<GameServerData>()),
      _rewardManager(container.Get<IRewardManager>()),
      _tutorialManager(container.Get<ITutorialManager>()) {}

void MilestoneChecklistDisplayController::SetupViews() {
  _sceneLoader.LoadUIAsync<IMilestoneChecklistDisplayView>(
      UIScene::MilestoneChecklistDisplayUI, "MilestoneChecklistDisplayUI",
      {*this, [this](Handle<IMilestoneChecklistDisplayView> view) { OnViewLoaded(view); }}, true);
}

void MilestoneChecklistDisplayController::OnViewLoaded(Handle<IMilestoneChecklistDisplayView> view) {
  if (!view) return;
  _view = view;
  view->OnCloseRequested.Add(*this, [this] { OnCloseRequested(); });
  view->OnCollectRequested.Add<&MilestoneChecklistDisplayController::HandleOnCollectRequested>(*this);
  view->SetupChecklist(_milestoneChecklistManager.Checklist());
  OnLoadingComplete();
  if (_milestoneChecklistManager.ChecklistComplete() && !_gameServerData.TutorialData.IsCompleted(Farewell))
    _tutorialManager.StartTutorial(Farewell, true);
}

void MilestoneChecklistDisplayController::HandleOnCollectRequested(MilestoneChecklistNode& node) {
  _rewardManager.GiveReward(RewardTypes::HC, "HC", node.HCAmmount, RewardDisplayParams::None());
  _gameServerData.CollectedMilestoneChecklistRewards.push_back(node.ID);
  node.SetState(MilestoneChecklistState::Collected);
}

void MilestoneChecklistDisplayController::CleanupViews() {
  _sceneLoader.UnloadUIAsync(UIScene::MilestoneChecklistDisplayUI, std::exchange(_view, nullptr));
}
