/*
 * Draws one tier of the track from the model and turns taps on it into a single collect request.
 * SetInformation stores the tier and the model first, since the other steps read both, then fills
 * in rewards, track and points, and finally the claim states. Later refreshes redo the claim
 * states alone. The tier decides each state, and the reward view turns it into covers and marks.
 */
#include "events/bakeoff/view/panel/bake_off_node_view.h"

#include "content/texts/shown_number.h"
#include "engine/core/log/log.h"
#include "ui/slots/item_info_press_and_hold.h"

namespace {

// Part of whole, held between 0 and 1: 30 of 120 gives 0.25. A whole of zero or less counts as
// full, which also avoids a division by zero.
float Share(int32_t part, int32_t whole) {
  return whole > 0 ? std::clamp(static_cast<float>(part) / static_cast<float>(whole), 0.f, 1.f) : 1;
}

}  // namespace

void BakeOffRewardView::OnCreate() {
  _slot->OnItemClicked.Add(*this, [this] { OnTapped(); });
  _infoButton->OnButtonTap.Add(*this, [this](IButtonView&) { _slot->GetPressAndHold()->ShowInfo(); });
}

void BakeOffRewardView::SetReward(const RewardBundleItem& reward) {
  using enum RewardTypes;
  Owner().SetActive(EventRewardTier::Exists(reward));
  if (!EventRewardTier::Exists(reward)) return;
  _slot->SetItemInformation(reward);
  _infoButton->SetVisible(!reward.ItemID.empty());
  // SetState picks the cover by this flag, so the reward has to be set before its state.
  _isSpecialReward = reward.RewardType == Furniture || reward.RewardType == DogSkin || reward.RewardType == Recipe;
  _specialFrame->SetActive(_isSpecialReward);
}

void BakeOffRewardView::SetState(State state) {
  const bool isCovered = state == State::Locked || state == State::Claimed;
  _lockedBlocker->SetActive(isCovered && !_isSpecialReward);
  _lockedBlockerSpecial->SetActive(isCovered && _isSpecialReward);
  _collectReady->SetActive(state == State::Ready);
  _collected->SetActive(state == State::Claimed);
}

// --- the tier

void BakeOffNodeView::OnCreate() {
  _collectButton->OnButtonTap.Add(*this, [this](IButtonView&) { RequestCollect(); });
  _reward->OnTapped.Add<&BakeOffNodeView::RequestCollect>(*this);
  _bonusReward->OnTapped.Add<&BakeOffNodeView::RequestCollect>(*this);
}

// A tap on either reward or on the button asks for the whole tier, so both positions go along.
void BakeOffNodeView::RequestCollect() {
  OnCollectRequested(_tier, _reward->GetSlotPosition(), _bonusReward->GetSlotPosition());
}

void BakeOffNodeView::SetInformation(int32_t tier, const ICinnamonModelData& data) {
  _tier = tier;
  _data = &data;
  Owner().Name = Format("Tier{0}", {tier});
  _tierLabel->SetText(ShownNumber(tier + 1));
  ShowRewards();
  ShowTrack();
  ShowPoints();
  RefreshInformation();
}

void BakeOffNodeView::ShowRewards() {
  const EventRewardTier& tier = _data->Rewards()[_tier];
  // A tier without a free reward is logged and its view hidden; a missing bonus is hidden without
  // a word.
  if (!EventRewardTier::Exists(tier.Reward)) Log::Error("reward was not set for " + tier.SlotID);
  _reward->SetReward(tier.Reward);
  _bonusReward->SetReward(tier.BonusReward);
}

void BakeOffNodeView::ShowTrack() {
  const bool isReached = _tier <= _data->HighestCompletedNode(), isLast = _tier + 1 == std::ssize(_data->Rewards());
  _fillImage->Amount = isReached ? 1 : _tier == _data->CurrentNode() ? _data->ProgressToNextNode() : 0;
  _progressSlider->Owner().SetActive(!isLast);
  // The last tier has no next threshold to read.
  if (isLast) return;
  const int32_t from = Threshold(_tier);
  // With thresholds of 100 and 250, 175 points fill the way on from the first to 75 / 150, or
  // half.
  _progressSlider->SetValue(isReached ? Share(_data->EventPoints() - from, Threshold(_tier + 1) - from) : 0);
}

// The first two tiers count from nothing, later ones from the tier before.
void BakeOffNodeView::ShowPoints() {
  _pointsSlider->Owner().SetActive(_tier == _data->CurrentNode());
  // With 250 for the tier before and 450 for this one, 300 points read 50/200.
  const int32_t from = _tier < 2 ? 0 : Threshold(_tier - 1);
  const int32_t earned = _data->EventPoints() - from, needed = Threshold(_tier) - from;
  _pointsLabel->SetText(Format("{0}/{1}", {ShownNumber(earned), ShownNumber(needed)}));
  _pointsSlider->SetValue(Share(earned, needed));
}

void BakeOffNodeView::RefreshInformation() {
  SetRewardState();
  SetBonusRewardState();
}

void BakeOffNodeView::SetRewardState() { _reward->SetState(StateOf(_data->IsRewardClaimed(_tier))); }

void BakeOffNodeView::SetBonusRewardState() {
  const bool hasPass = _data->ZurudePassPurchased();
  _passLocked->SetActive(!hasPass);
  _passUnlocked->SetActive(hasPass);
  _bonusReward->SetState(hasPass ? StateOf(_data->IsBonusRewardClaimed(_tier)) : BakeOffRewardView::State::Locked);
}

// The order matters: once all tiers are reached, the last is both completed and current, and it
// has to come out as Ready, not Next.
BakeOffRewardView::State BakeOffNodeView::StateOf(bool isClaimed) const {
  using enum BakeOffRewardView::State;
  if (isClaimed) return Claimed;
  if (_tier <= _data->HighestCompletedNode()) return Ready;
  return _tier == _data->CurrentNode() ? Next : Locked;
}
