/*
 * Replaces the children of _parent with one item slot for each reward, in the order given, and
 * then updates the layout.
 */
#include "ui/widgets/multi_reward_display.h"

#include "engine/core/data/enums.h"
#include "engine/scene/layout/layout.h"
#include "ui/slots/item_slot.h"

void MultiRewardDisplay::DisplayRewards(std::vector<RewardBundleItem> rewards, bool hideQuants) {
  _parent->DestroyChildren();
  for (RewardBundleItem& reward : rewards) {
    // The rewards came by value, so filling in the id doesn't touch the caller's list.
    if (reward.ItemID.empty()) reward.ItemID = NameOf(reward.RewardType);
    GetContainer().Get<ItemSlot::Factory>()(*_parent)->SetItemInformation(reward, {}, hideQuants);
  }
  Layout::Update();
}
