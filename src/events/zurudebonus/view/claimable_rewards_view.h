#pragma once
#include "events/zurudebonus/model/i_claimable_rewards_model.h"
#include "events/zurudebonus/view/claimable_reward_stub.h"

// The rewards of its container's IClaimableRewardsModel, the last on top. A tap claims one.
class ClaimableRewardsView : public Component {
 public:
  void OnCreate() override;

 private:
  void AddStub(IClaimableRewardsModel& model, const IClaimableReward& reward);
  void ShowStates();

  Handle<Object> _stubParent;

  std::vector<std::unique_ptr<IClaimableReward>> _rewards;
  std::vector<Handle<ClaimableRewardStub>> _stubs;
  DESCRIBE(_stubParent)
};
