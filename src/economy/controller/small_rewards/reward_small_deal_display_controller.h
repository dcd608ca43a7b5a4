#pragma once
#include <deque>
#include <functional>
#include <memory>

#include "app/controllers/controller_base.h"
#include "economy/model/rewards/reward_display_payload.h"
#include "economy/view/interfaces/i_reward_view.h"
#include "economy/view/interfaces/i_score_view.h"

class ISceneLoader;

// Keeps the window of floating rewards and notices open for as long as one of them is on screen. It never holds up
// the game, and takes more at any time:
//
//   _small = container.Get<RewardSmallDealDisplayController::Factory>()(currenciesViewOrNone);
//   _small->DisplayRewards(payload);
class RewardSmallDealDisplayController : public ControllerBase {
 public:
  using Factory = std::function<std::shared_ptr<RewardSmallDealDisplayController>(Handle<IMainCurrenciesView>)>;

  RewardSmallDealDisplayController(Container& container, Handle<IMainCurrenciesView> currenciesView);

  bool Running = false;  // from a payload until its window has gone

  void DisplayRewards(const RewardDisplayPayload& rewardPayload);

 protected:
  void CleanupViews() override;

 private:
  struct Waiting {
    std::shared_ptr<RewardItemBaseParams> Reward;
    RewardDisplayParams Display;
  };

  void LoadView();
  void TakeView(const Handle<IRewardView>& view);
  void ShowWaiting();
  void BubbleUpOnCloseRequested();
  void Close();

  ISceneLoader& _sceneLoader;
  Handle<IMainCurrenciesView> _currenciesView;
  Handle<IRewardView> _rewardView;
  std::deque<Waiting> _waitingOnView;
  bool _isViewLoading = false;
};
