#include "economy/controller/small_rewards/reward_small_deal_display_controller.h"

#include "ui/scenes/i_scene_loader.h"

RewardSmallDealDisplayController::RewardSmallDealDisplayController(Container& container,
                                                                   Handle<IMainCurrenciesView> currenciesView)
    : _sceneLoader(container.Get<ISceneLoader>()), _currenciesView(std::move(currenciesView)) {}

void RewardSmallDealDisplayController::DisplayRewards(const RewardDisplayPayload& rewardPayload) {
  if (rewardPayload.RewardItemParams.empty()) return;
  Running = true;
  for (const auto& reward : rewardPayload.RewardItemParams)
    _waitingOnView.push_back({reward, rewardPayload.RewardDisplayParams});
  if (_rewardView)
    ShowWaiting();
  else if (!_isViewLoading)
    LoadView();
}

void RewardSmallDealDisplayController::LoadView() {
  _isViewLoading = true;
  _sceneLoader.LoadUIAsync<IRewardView>(UIScene::RewardSmallUI, "RewardSmallCanvas",
                                        {*this, [this](const Handle<IRewardView>& view) { TakeView(view); }}, false);
}

// Without a view the rewards wait for the window that the next payload asks for.
void RewardSmallDealDisplayController::TakeView(const Handle<IRewardView>& view) {
  _isViewLoading = false;
  if (!view) return;
  _rewardView = view;
  view->RegisterCurrencyView(_currenciesView);
  view->OnCloseRequested.Add<&RewardSmallDealDisplayController::BubbleUpOnCloseRequested>(*this);
  ShowWaiting();
}

void RewardSmallDealDisplayController::ShowWaiting() {
  while (_rewardView && !_waitingOnView.empty()) {
    const Waiting next = std::move(_waitingOnView.front());
    _waitingOnView.pop_front();
    _rewardView->AddReward(next.Reward, next.Display);
  }
}

// An empty window also asks after a reward that shows nothing. If the last one that waits is such, it asks again.
void RewardSmallDealDisplayController::BubbleUpOnCloseRequested() {
  if (_waitingOnView.empty()) Close();
}

void RewardSmallDealDisplayController::Close() {
  _sceneLoader.UnloadUIAsync(UIScene::RewardSmallUI, std::exchange(_rewardView, nullptr),
                             {*this, [this] { Running = _rewardView || !_waitingOnView.empty(); }});
}

void RewardSmallDealDisplayController::CleanupViews() {
  if (Running) Close();
  Running = false;
}
