#pragma once
#include "economy/view/notices/reward_item_side_base_view.h"
#include "engine/scene/drawing/label.h"
#include "ui/slots/item_slot.h"

// A line of news, with the picture that its display asks for. A tap doesn't cut its reading time short.
class RewardItemNotificationSideView : public RewardItemSideBaseView {
 public:
  void Initialise(Container& container) override { TakeReward<RewardItemNotificationParams>(container); }
  void ShowIcon(const RewardDisplayParams& display) override;

 private:
  void Fill() override;
  void ShowPortrait(int32_t seed) const;
  void OnSlidIn() override;
  void OnHoldOver() override;
  void OnTap() override;

  Handle<Image> _rewardIcon;
  Handle<ItemSlot> _itemView;
  Handle<Label> _rewardDescriptionText;
  Handle<Object> _randomPortraitHolder;
  DESCRIBE_MORE(RewardItemSideBaseView, _rewardIcon, _itemView, _rewardDescriptionText, _randomPortraitHolder)
};
