#pragma once
#include <deque>
#include <functional>
#include <memory>

#include "app/controllers/controller_base.h"
#include "economy/model/rewards/reward_display_payload.h"
#include "economy/view/interfaces/i_reward_big_view.h"

class IRewardManager;
class ISceneLoader;
class InteractionEventManager;

// Opens the window for a parcel, a chest, a new level or a dog, and closes it when the player is through. What it shows
// has been paid; only the free double pays, a second time.
//
//   if (!_big->Running) _big->DisplayRewards(payload);
class RewardBigDealDisplayController : public ControllerBase {
 public:
  using Factory = std::function<std::shared_ptr<RewardBigDealDisplayController>()>;

  explicit RewardBigDealDisplayController(Container& container);

  bool Running = false;  // from a payload until its window has gone

  void DisplayRewards(const RewardDisplayPayload& rewardPayload);

 protected:
  void CleanupViews() override;

 private:
  void TakeView(const Handle<IRewardBigView>& view);
  void ShowWaiting();
  void HandleOnFreeButtonPressed();
  void PayAgain();
  void BubbleUpOnCloseRequested();

  Container& _container;
  ISceneLoader& _sceneLoader;
  IRewardManager& _rewardManager;
  InteractionEventManager& _eventManager;

  Handle<IRewardBigView> _rewardView;
  IRewardBigView::Rewards _rewardItems;
  std::deque<RewardDisplayPayload> _waitingOnView;
  bool _isViewLoading = false;
};
