/*
 * Shows a reward with its count and marks it as collected, either at once through SetState or in
 * motion through RunCollectRewardFeedback.
 */
#include "profile/view/about/news_post_reward_display.h"

#include "content/rows/rewards/reward_bundle_item.h"
#include "content/texts/shown_number.h"
#include "engine/motion/tween.h"

namespace {

// Shared by both ways, so the motion ends in the look that SetState gives.
constexpr float COVER_ALPHA = 0.5f;

}  // namespace

void NewsPostRewardDisplay::SetRewardInfo(const RewardBundleItem& item) {
  _itemSlot->SetItemInformation(item, {}, true);
  QuantityNumberText->SetText("x" + ShownNumber(item.ItemCount));
  // A single item goes without its number: 1 shows nothing, 2 shows x2.
  QuantityNumberText->Owner().SetActive(item.ItemCount > 1);
}

void NewsPostRewardDisplay::SetState(bool redeemed) {
  RedeemedCover->Tint.a = redeemed ? COVER_ALPHA : 0;
  CollectedStampImage->Tint.a = redeemed ? 1 : 0;
}

void NewsPostRewardDisplay::RunCollectRewardFeedback() {
  Sequence(*this)
      .Append(Tween::Fade(*RedeemedCover, COVER_ALPHA, 0.7f))
      .Pause(0.5f)
      .Append(Tween::Fade(*CollectedStampImage, 1, 0.1f));
}
