#pragma once
#include <deque>
#include <vector>

#include "economy/model/rewards/reward_display_payload.h"
#include "economy/view/interfaces/i_reward_floating_view.h"
#include "economy/view/interfaces/i_reward_item_side_view.h"
#include "economy/view/interfaces/i_reward_view.h"
#include "engine/scene/files/references.h"

// Shows small rewards: goods float up in the middle, news slide in at the side. Only a few notices stand there at a
// time, the latest on top, and they leave in the order in which they came. It asks to be closed when it is empty.
class RewardSmallView : public Component, public virtual IRewardView {
 public:
  void AddReward(std::shared_ptr<RewardItemBaseParams> rewardParams,
                 const RewardDisplayParams& rewardDisplayParams) override;
  void AdWatched() override;
  void RegisterCurrencyView(Handle<IMainCurrenciesView>) override {}  // what floats here doesn't fly to the counters
  void DestroySelf() override;

  void Initialise(Container& container) override;

 private:
  bool TryUpdateAlreadyShowing(const RewardItemBaseParams& rewardParams, const RewardDisplayParams& display) const;
  bool TryUpdateWaiting(const std::shared_ptr<RewardItemBaseParams>& rewardParams, const RewardDisplayParams& display);
  bool HasFreeSlot() const { return std::ssize(_rewardItemSideBaseViews) < _rewardsAllowedToShowAtOnce; }
  void CreateRewardView(const std::shared_ptr<RewardItemBaseParams>& rewardParams, const RewardDisplayParams& display);
  void CreateFloating(const std::shared_ptr<RewardItemBaseParams>& rewardParams, const RewardDisplayParams& display);
  void CreateNotice(const std::shared_ptr<RewardItemBaseParams>& rewardParams, const RewardDisplayParams& display);
  void HandleFloatingGone(IRewardFloatingView& view);
  void HandleNoticeGone(const IRewardItemSideView* notice);
  void CloseIfEmpty();

  int32_t _rewardsAllowedToShowAtOnce = 3;
  Handle<Object> _window;  // the list of notices
  Handle<Object> _overDialogs;

  Maybe<IRewardFloatingViewFactory> _rewardFloatingViewFactory;
  Maybe<IRewardItemSideViewFactory> _rewardItemSideViewFactory;
  std::vector<Handle<IRewardFloatingView>> _activeFloatingRewardViews;
  std::vector<Handle<IRewardItemSideView>> _rewardItemSideBaseViews;  // the oldest first
  std::deque<RewardDisplayPayload> _rewardsToCreate;                  // of one reward each
  bool _isDestroyed = false;
  DESCRIBE(_rewardsAllowedToShowAtOnce, _window, _overDialogs)
};
