/*
 * Declares one notice class for each kind of reward, on a common base that drives them. Initialise
 * hands the container to TakeReward with the parameter class of that kind, and the overrides of
 * Fill, ShowAmount, OnSlidIn and OnTap supply what differs. The handles are the parts of the
 * notice that these overrides write to or read.
 */
#pragma once
#include "economy/view/notices/reward_item_side_base_view.h"
#include "engine/scene/drawing/label.h"
#include "ui/elements/localised_text.h"
#include "ui/slots/item_slot.h"

// The notices of things that the player has got: a picture, a name, and an amount where there can be several.

class RewardItemItemSideView : public RewardItemSideBaseView {
 public:
  // The class named here must be the one that Fill asks Reward for; the two have to be changed
  // together.
  void Initialise(Container& container) override { TakeReward<RewardItemItemParams>(container); }

 private:
  void Fill() override;
  // Ignores the first number and rewrites the label from the added amount, where Fill uses
  // AmountText without an argument.
  void ShowAmount(int32_t, int32_t addAmount) override { _rewardAmountText->SetText(AmountText(addAmount)); }

  Handle<ItemSlot> _itemView;
  Handle<LocalisedText> _rewardDescriptionText;
  Handle<Label> _rewardAmountText;
  DESCRIBE_MORE(RewardItemSideBaseView, _itemView, _rewardDescriptionText, _rewardAmountText)
};

// Has no amount label, so ShowAmount is left to the base.
class RewardItemBuffSideView : public RewardItemSideBaseView {
 public:
  void Initialise(Container& container) override { TakeReward<RewardItemBuffParams>(container); }

 private:
  void Fill() override;

  Handle<ItemSlot> _itemView;
  Handle<LocalisedText> _rewardDescriptionText;
  DESCRIBE_MORE(RewardItemSideBaseView, _itemView, _rewardDescriptionText)
};

class RewardItemDogSkinSideView : public RewardItemSideBaseView {
 public:
  void Initialise(Container& container) override { TakeReward<RewardItemDogSkinParams>(container); }

 private:
  void Fill() override;

  // Set by a callback once the sprite has loaded, so it can change after Fill has returned.
  Handle<Image> _skinImage;
  Handle<LocalisedText> _rewardDescriptionText;
  DESCRIBE_MORE(RewardItemSideBaseView, _skinImage, _rewardDescriptionText)
};

class RewardItemFurnitureSideView : public RewardItemSideBaseView {
 public:
  void Initialise(Container& container) override { TakeReward<RewardItemFurnitureParams>(container); }

 private:
  void Fill() override;
  // Empty on purpose of the override: a tap on this notice does nothing, whatever the base does.
  void OnTap() override {}

  Handle<Image> _rewardIcon;
  Handle<LocalisedText> _rewardDescriptionText;
  Handle<Label> _rewardAmountText;
  DESCRIBE_MORE(RewardItemSideBaseView, _rewardIcon, _rewardDescriptionText, _rewardAmountText)
};

class RewardItemRecipeSideView : public RewardItemSideBaseView {
 public:
  void Initialise(Container& container) override { TakeReward<RewardItemRecipeParams>(container); }

 private:
  void Fill() override;

  Handle<Image> _rewardIcon;
  Handle<LocalisedText> _rewardDescriptionText;
  DESCRIBE_MORE(RewardItemSideBaseView, _rewardIcon, _rewardDescriptionText)
};

// What these two say stands in their templates.

class RewardItemDonationPackageSideView : public RewardItemSideBaseView {
 public:
  // No Fill goes with this one, as nothing from the reward is written into the notice.
  void Initialise(Container& container) override { TakeReward<RewardItemDonationPackageParams>(container); }

 private:
  void OnSlidIn() override;
  void OnTap() override {}

  // Only read, for the log line in OnSlidIn.
  Handle<Label> _rewardDescriptionText;
  DESCRIBE_MORE(RewardItemSideBaseView, _rewardDescriptionText)
};

// Nothing in the game uses it yet.
class RewardItemParcelReadySideView : public RewardItemSideBaseView {
 public:
  void Initialise(Container& container) override { TakeReward<RewardItemBaseParams>(container); }

 private:
  void ShowAmount(int32_t, int32_t addAmount) override { _rewardAmountText->SetText(AmountText(addAmount)); }
  void OnSlidIn() override { PlaySound("event:/SFX/Rewards/ParcelReady"); }
  void OnTap() override {}

  Handle<Label> _rewardAmountText;
  DESCRIBE_MORE(RewardItemSideBaseView, _rewardAmountText)
};
