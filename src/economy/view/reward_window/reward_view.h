#pragma once
#include <optional>
#include <vector>

#include "economy/model/rewards/reward_display_params.h"
#include "economy/view/interfaces/i_reward_item_view.h"
#include "economy/view/interfaces/i_reward_view.h"
#include "engine/scene/objects/object.h"

class RewardRigView;

// All rewards of a payout in one window, items in one list and unlocks in another, with a button that doubles the
// items. It is the template rewardWindow, whose entries are those that ViewInstaller_RewardBigUI brings.
//
//   view->AddReward(coins, RewardDisplayParams{RewardDisplayTypes::PARCEL}.SetTitle("A parcel"));
// Nothing in the game uses it yet.
class RewardView : public Component, public virtual IRewardView {
 public:
  // The first one's parameters give the look. What comes while it grows in waits for the next call after that.
  void AddReward(std::shared_ptr<RewardItemBaseParams> rewardParams,
                 const RewardDisplayParams& rewardDisplayParams) override;
  void AdWatched() override;
  void RegisterCurrencyView(Handle<IMainCurrenciesView>) override {}
  void DestroySelf() override;

  void SetRewardTitle(std::string_view title);  // shown as it is, in capitals
  void ShowCollectButton() { _collectButtonFrame->SetActive(true); }

  void Initialise(Container& container) override;

 private:
  Task Animate();
  void CreateEntries();
  Task PlayLook();
  void GrowWindow();
  void HandleCollectButtonPress();
  void HandleFreeButtonPress();

  Handle<Object> _rewardWindow, _itemHolder, _unlockListHolder, _collectButtonFrame, _freeButtonFrame;
  Handle<RewardRigView> _rig;

  std::optional<RewardDisplayParams> _rewardDisplayParams;
  std::vector<std::shared_ptr<RewardItemBaseParams>> _rewardItems;  // that have no entry yet
  std::vector<Handle<IRewardItemView>> _rewardItemViews;            // that can be doubled
  std::vector<Handle<IRewardItemView>> _toAnimate;
  bool _isAnimating = false;
  DESCRIBE()
};
