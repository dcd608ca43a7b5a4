/*
 * Queues reward payloads, loads one window for them and hands the queue over once it arrives.
 * Closing the window, or failing to load it, empties the queue, reports the interaction and
 * unloads the scene. A watched ad pays the items again while the window stays open.
 */
#include "economy/controller/big_rewards/reward_big_deal_display_controller.h"

#include "economy/model/i_reward_manager.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "services/model/videos/video_ad_player.h"
#include "ui/scenes/i_scene_loader.h"

RewardBigDealDisplayController::RewardBigDealDisplayController(Container& container)
    : _container(container),
      _sceneLoader(container.Get<ISceneLoader>()),
      _rewardManager(container.Get<IRewardManager>()),
      _eventManager(container.Get<InteractionEventManager>()) {}

void RewardBigDealDisplayController::DisplayRewards(const RewardDisplayPayload& rewardPayload) {
  Running = true;
  // Holds the latest payload's items alone, and these are what PayAgain pays.
  _rewardItems = rewardPayload.RewardItemParams;
  _waitingOnView.push_back(rewardPayload);
  if (_rewardView) return ShowWaiting();
  // A payload that comes during the load only joins the queue, which TakeView shows later.
  if (std::exchange(_isViewLoading, true)) return;
  _sceneLoader.LoadUIAsync<IRewardBigView>(UIScene::RewardBigUI, "RewardBigCanvas",
                                           {*this, [this](const Handle<IRewardBigView>& view) { TakeView(view); }},
                                           true);
}

// A window that doesn't arrive counts as closed, or all later rewards would wait for it.
void RewardBigDealDisplayController::TakeView(const Handle<IRewardBigView>& view) {
  _isViewLoading = false;
  _rewardView = view;
  if (!view) return BubbleUpOnCloseRequested();
  view->OnCloseRequested.Add<&RewardBigDealDisplayController::BubbleUpOnCloseRequested>(*this);
  view->OnFreeButtonPressed.Add<&RewardBigDealDisplayController::HandleOnFreeButtonPressed>(*this);
  ShowWaiting();
}

void RewardBigDealDisplayController::ShowWaiting() {
  // The queue is emptied before the loop, so a payload added meanwhile goes into the new queue and
  // not into the one being walked.
  for (const RewardDisplayPayload& payload : std::exchange(_waitingOnView, {}))
    _rewardView->SetRewards(payload.RewardItemParams, payload.RewardDisplayParams);
}

void RewardBigDealDisplayController::HandleOnFreeButtonPressed() {
  // The window is remembered from before the ad; if it was closed or replaced while the ad ran,
  // nothing is paid.
  const auto payIfWatched = [this, view = _rewardView](const VideoEventArgs& video) {
    if (video.ShouldGiveReward && view && view == _rewardView) PayAgain();
  };
  _container.Get<VideoAdPlayer>().ShowVideo({*this, payIfWatched}, "BigRewardFree");
}

void RewardBigDealDisplayController::PayAgain() {
  _rewardView->AdWatched();
  // Walks a copy, so the loop holds even if _rewardItems is set or cleared during a payment.
  for (const auto& reward : IRewardBigView::Rewards(_rewardItems))
    _rewardManager.GiveReward(reward->RewardType(), reward->ItemID, reward->AddAmount, RewardDisplayParams::None());
}

void RewardBigDealDisplayController::BubbleUpOnCloseRequested() {
  _rewardItems.clear();
  _waitingOnView.clear();
  _eventManager.ObserveInteraction(InteractionIDs::BIG_REWARD_CLOSE, 1);
  // The handle is cleared at once but Running only after the unload, so a caller that checks
  // Running waits until the window has gone.
  _sceneLoader.UnloadUIAsync(UIScene::RewardBigUI, std::exchange(_rewardView, nullptr),
                             {*this, [this] { Running = false; }});
}

void RewardBigDealDisplayController::CleanupViews() {
  if (_rewardView) _rewardView->DestroySelf();
}
