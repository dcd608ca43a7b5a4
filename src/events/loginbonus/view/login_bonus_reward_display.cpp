/*
 * Shows one day's reward and its state by switching four images over the slot. The Set methods put
 * a state in place at once, while the three tasks animate from one state to the next. The calendar
 * runs the before and after tasks on the claimed day and the third on the day that follows.
 */
#include "events/loginbonus/view/login_bonus_reward_display.h"

#include "content/rows/rewards/random_pool_reward.h"
#include "content/tables/database_manager.h"
#include "engine/motion/tween.h"

namespace {

void Show(Image& image, float alpha) {
  image.Owner().SetActive(true);
  image.Tint.a = alpha;
}
void Hide(Image& image) { image.Owner().SetActive(false); }

}  // namespace

void LoginBonusRewardDisplay::SetRewardInfo(const RewardBundleItem& item) {
  ItemSlot->SetItemInformation(item, {}, true);
  if (item.RewardType != RewardTypes::RandomPool) return ShowQuantity(item.ItemCount, item.ItemCount);
  // Hides the quantity until the pool arrives; if there is no such pool, it stays hidden.
  ShowQuantity(0, 0);
  const auto show = [this](Maybe<const RandomPoolReward> pool) {
    if (pool) ShowQuantity(pool->GetMinItemCount(), pool->GetMaxItemCount());
  };
  GetContainer().Get<DatabaseManager>().RandomPoolRewards.GetItemAsync(item.ItemID, {*this, show});
}

void LoginBonusRewardDisplay::ShowQuantity(int32_t least, int32_t most) {
  // A single item needs no number: 1 and 1 hide the label, 5 and 5 show x5, 2 and 4 show x2-4.
  QuantityNumberText->Owner().SetActive(least != most || most > 1);
  QuantityNumberText->SetText(least == most ? Format("x{0}", {most}) : Format("x{0}-{1}", {least, most}));
}

void LoginBonusRewardDisplay::SetRedeemedState() {
  Show(*RedeemedCover, COVER_ALPHA);
  Hide(*LockedCover);
  Hide(*TrophyImage);
  Show(*CollectedStampImage, 1);
}

void LoginBonusRewardDisplay::SetNextRewardState() {
  Hide(*RedeemedCover);
  Hide(*LockedCover);
  Show(*TrophyImage, 1);
  Hide(*CollectedStampImage);
}

void LoginBonusRewardDisplay::SetLockedState() {
  SetNextRewardState();
  Show(*LockedCover, COVER_ALPHA);
}

void LoginBonusRewardDisplay::SetCurrentRewardState() {
  SetNextRewardState();
  // Active but fully transparent, so that the fades of the claim start from nothing.
  Show(*RedeemedCover, 0);
  Show(*CollectedStampImage, 0);
}

Task LoginBonusRewardDisplay::BeforeCollectRewardFeedback() {
  SetCurrentRewardState();
  co_await Seconds(0.1);
  Object& trophy = TrophyImage->Owner();
  // Neither this nor the fade is awaited: the task ends after 0.1 seconds and both play on while
  // the reward is given.
  Sequence(*this).Append(Tween::PunchScale(trophy, 1.4f, 0.35f, 3, 0)).Append(Tween::Scale(trophy, 0.f, 0.2f));
  Tween::Fade(*RedeemedCover, COVER_ALPHA, 0.7f);
}

Task LoginBonusRewardDisplay::AfterCollectRewardFeedback() {
  co_await Seconds(2);
  co_await Tween::Fade(*CollectedStampImage, 1, 0.1f);
  co_await Seconds(0.2);
}

Task LoginBonusRewardDisplay::RunNextRewardSequence() {
  co_await Seconds(2.2);
  co_await Tween::Fade(*LockedCover, 0, 0.5f);
  Hide(*LockedCover);
}
