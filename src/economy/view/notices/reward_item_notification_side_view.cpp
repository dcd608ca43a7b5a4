/*
 * Fills a notice with a line of text, an optional dog item and a picture, within the life that the
 * base class runs. Fill takes the reward and the display parameters from the notice's container,
 * then leaves the picture to ShowIcon.
 */
#include "economy/view/notices/reward_item_notification_side_view.h"

#include "content/rows/items/dog_item.h"
#include "economy/model/rewards/reward_display_params.h"
#include "engine/core/log/log.h"
#include "profile/view/interfaces/i_random_portrait.h"
#include "ui/theme/icon_locator.h"

void RewardItemNotificationSideView::Fill() {
  const auto& reward = Reward<RewardItemNotificationParams>();
  _rewardDescriptionText->SetText(reward.ItemID);
  // The slot shows only for a reward that has a dog item.
  _itemView->Owner().SetActive(static_cast<bool>(reward.DogItem));
  if (reward.DogItem) {
    Log::Plain("#RewardNotification#");
    _itemView->SetItemInformation(*reward.DogItem, 1, {}, true);
  }
  ShowIcon(GetContainer().Get<RewardDisplayParams>());
}

// The first source given wins: a bundled picture, an internal icon, then a portrait. The bundle
// needs both IDs, so a bundle without an icon's name falls through to the next. With none of them
// the picture stays as it was.
void RewardItemNotificationSideView::ShowIcon(const RewardDisplayParams& display) {
  if (!display.IconBundleID.empty() && !display.IconID.empty())
    LoadIcon(_rewardIcon, display.IconBundleID, display.IconID);
  else if (display.InternalIconID != InternalIcons::Unknown)
    _rewardIcon->SetPicture(GetContainer().Get<IconLocator>().GetSprite(display.InternalIconID));
  else if (display.IconSeed != 0)
    ShowPortrait(display.IconSeed);
}

void RewardItemNotificationSideView::ShowPortrait(int32_t seed) const {
  const Handle<IRandomPortrait> portrait = _randomPortraitHolder->GetInChildren<IRandomPortrait>();
  // Without a portrait to draw, the ordinary icon stays in view.
  if (!portrait) return;
  _rewardIcon->Owner().SetActive(false);
  _randomPortraitHolder->SetActive(true);
  portrait->CreatePortraitFromSeed(seed);
}

void RewardItemNotificationSideView::OnSlidIn() {
  Log::Plain("#REWARDS# Playing side view: " + _rewardDescriptionText->Text());
}

void RewardItemNotificationSideView::OnHoldOver() { Log::Plain("#REWARDS# Closing reward view"); }

void RewardItemNotificationSideView::OnTap() {
  Log::Plain("RewardViewClicked");
  // Sets just the flag that Animate waits for, where the base's OnTap would start closing at once.
  AllowClose();
}
