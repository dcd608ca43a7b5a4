/*
 * Builds one stub for each reward the model lists and keeps their looks in step with it. A click
 * goes to the model, and the stubs change only when OnClaimableItemUpdated reports a claim.
 */
#include "events/zurudebonus/view/claimable_rewards_view.h"

void ClaimableRewardsView::OnCreate() {
  auto& model = GetContainer().Get<IClaimableRewardsModel>();
  _rewards = model.GetClaimableItems();
  for (const auto& reward : _rewards) AddStub(model, *reward);
  ShowStates();
  model.OnClaimableItemUpdated.Add(*this, [this](int32_t) { ShowStates(); });
}

void ClaimableRewardsView::AddStub(IClaimableRewardsModel& model, const IClaimableReward& reward) {
  ClaimableRewardStub& stub = *_stubs.emplace_back(GetContainer().Get<ClaimableRewardStub::Factory>()());
  stub.Owner().SetParent(*_stubParent, Object::Keep::LocalPlace);
  stub.Owner().SetSiblingIndex(0);
  stub.OnClicked.Add(*this, [&model, index = reward.Index()] { model.TryPurchaseClaimableItem(index); });
  stub.SetDisplay(reward.Reward(), reward.RewardIconBundleID(), reward.RewardIconSpriteName(), reward.RewardNameID());
  stub.SetCost(ToInt(std::trunc(reward.Price())));
}

// Of all: the price of one can put the others out of reach.
void ClaimableRewardsView::ShowStates() {
  for (const auto& reward : _rewards) {
    // Stubs were added in list order but are found by Index(), so the model's list must run 0, 1,
    // 2 and so on.
    _stubs[reward->Index()]->SetClaimable(reward->CanPurchase());
    // This comes second so that the sold-out look is laid over the one SetClaimable has just set.
    _stubs[reward->Index()]->SetSoldout(reward->IsSoldout());
  }
}
