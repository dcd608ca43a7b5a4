/*
 * Puts rewards on the side notices, with a Fill for each kind that writes texts and pictures from
 * the reward's parameters. Where the content row may be missing, it is tested first, and what
 * depends on it is skipped. The donation notice has no Fill and acts once it has slid in.
 */
#include "economy/view/notices/reward_item_side_views.h"

#include "content/rows/dogs/skin_definition.h"
#include "content/rows/items/dog_item.h"
#include "content/rows/items/recipe.h"
#include "content/rows/world/furniture_definition.h"
#include "economy/view/notices/skin_sprite.h"
#include "engine/core/log/log.h"

void RewardItemItemSideView::Fill() {
  const auto& reward = Reward<RewardItemItemParams>();
  // Comes before the test, since the amount doesn't need the item's row.
  _rewardAmountText->SetText(AmountText());
  if (!reward.Item) return;
  _itemView->SetItemInformation(reward.ItemID, reward.RewardType(), 1, {}, true);
  _rewardDescriptionText->SetKeyAndUpdate(reward.Item->ItemName);
}

void RewardItemBuffSideView::Fill() {
  _itemView->SetItemInformation(GetRewardParams().ItemID, RewardTypes::Buff, 1, {}, true);
  // The ID of a buff is also the key of its name.
  _rewardDescriptionText->SetKeyAndUpdate(GetRewardParams().ItemID);
}

void RewardItemDogSkinSideView::Fill() {
  const auto& reward = Reward<RewardItemDogSkinParams>();
  // Picture and name depend on different rows, so either can be shown without the other.
  if (reward.Skin)
    LoadSkinSprite(GetContainer(), *reward.Skin,
                   {*this, [this](const SpriteRef& sprite) { _skinImage->SetPicture(sprite); }});
  if (reward.Dog) _rewardDescriptionText->SetKeyAndUpdate(reward.SkinCode() + "_NAME");
}

void RewardItemFurnitureSideView::Fill() {
  _rewardAmountText->SetText(AmountText());
  const Maybe<const FurnitureDefinition> piece = Reward<RewardItemFurnitureParams>().Furniture;
  if (!piece) return;
  // Built now and captured by value, because the callback can run after this method's locals are
  // gone.
  const std::string line = "Sprite bundle: " + piece->GetIconBundle() + ". Sprite name: " + piece->Icon;
  LoadIcon(_rewardIcon, piece->GetIconBundle(), piece->Icon, [line] { Log::Plain(line); });
  _rewardDescriptionText->SetKeyAndUpdate(piece->Name);
}

void RewardItemRecipeSideView::Fill() {
  const Recipe& recipe = Reward<RewardItemRecipeParams>().Recipe;
  LoadIcon(_rewardIcon, recipe.RecipeType == "Workshop" ? "Furniture" : "dogitems", recipe.Icon);
  _rewardDescriptionText->SetKeyAndUpdate(recipe.GetNameID());
}

void RewardItemDonationPackageSideView::OnSlidIn() {
  Log::Plain(Format("Playing side view: {0}", {_rewardDescriptionText->Text()}));
  PlaySound("event:/SFX/Rewards/NewDonationPackage");
}
