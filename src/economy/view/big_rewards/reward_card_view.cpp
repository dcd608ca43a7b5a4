/*
 * Makes cards out of rewards or table rows and fills in their picture and texts. The factory
 * copies the card template, then goes by reward type: currencies ask a bundle for a sprite, items,
 * furniture and dog skins ask a table for their row, and buffs and recipes are set up on the spot.
 * These ways lead to one of the two Setup overloads, and both finish in ShowTexts. As sprites and
 * rows arrive through callbacks, a card may be returned before it is filled.
 */
#include "economy/view/big_rewards/reward_card_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/tables/database_manager.h"
#include "content/texts/shown_number.h"
#include "economy/model/rewards/reward_item_params.h"
#include "engine/core/data/enums.h"
#include "engine/core/log/log.h"
#include "engine/scene/layout/rect_transform.h"
#include "ui/slots/item_slot.h"

namespace {

// Without the row the card stays a gift.
template <class Table>
void FillFromRow(RewardCardView& card, Table& table, const std::string& id,
                 std::optional<RewardCardView::Counts> counts) {
  // The counts are copied into the callback because FillFromRow may have returned by the time the
  // row arrives.
  const auto fill = [&card, counts](const auto& row) {
    if (row) card.Setup(row->GetID(), row->RewardType(), row->GetNameID(), counts);
  };
  table.GetItemAsync(id, {card, fill});
}

}  // namespace

RewardCardView::Factory::Factory(Container& container, Template card)
    : _assetBundleManager(container.Get<AssetBundleManager>()),
      _databaseManager(container.Get<DatabaseManager>()),
      _card(std::move(card)) {}

RewardCardView& RewardCardView::Factory::Create(const RewardItemBaseParams& reward, Object& parent) const {
  RewardCardView& card = *_card.Copy(parent).Get<RewardCardView>();
  // Gained comes first: an AddAmount of 5 on a StartAmount of 20 becomes {5, 20}, shown as x5 with
  // 20 owned.
  const Counts counts{reward.AddAmount, reward.StartAmount};
  switch (reward.RewardType()) {
    case RewardTypes::HC:
      FillWithCurrency(card, "Icon_HardCurrency", "HC_PLURAL", counts);
      break;
    case RewardTypes::SC:
      FillWithCurrency(card, "Icon_Coins", "SC_PLURAL", counts);
      break;
    case RewardTypes::Item:
      FillFromRow(card, _databaseManager.DogItems, reward.ItemID, counts);
      break;
    case RewardTypes::Furniture:
      FillFromRow(card, _databaseManager.FurnitureDefinitions, reward.ItemID, counts);
      break;
    case RewardTypes::DogSkin:
      // A skin is shown without numbers, whatever amounts the reward carries.
      FillFromRow(card, _databaseManager.SkinDefinitions, reward.ItemID, std::nullopt);
      break;
    case RewardTypes::Buff:
      // No table is asked for a buff; its ID serves as the name key too.
      card.Setup(reward.ItemID, RewardTypes::Buff, reward.ItemID, std::nullopt);
      break;
    case RewardTypes::UnlockRecipe:
      // The cast is to a reference, so a reward of this type that isn't a RewardItemRecipeParams
      // throws std::bad_cast.
      FillWithRecipe(card, dynamic_cast<const RewardItemRecipeParams&>(reward).Recipe);
      break;
    default:
      Log::Warning(Format("Creating item for type not found: {0}", {NameOf(reward.RewardType())}));
  }
  return card;
}

RewardCardView& RewardCardView::Factory::Create(const IDisplayableData& data, std::optional<Counts> counts,
                                                Object& parent) const {
  RewardCardView& card = *_card.Copy(parent).Get<RewardCardView>();
  card.Setup(data.GetID(), data.RewardType(), data.GetNameID(), counts);
  return card;
}

void RewardCardView::Factory::FillWithCurrency(RewardCardView& card, std::string_view icon, std::string nameKey,
                                               Counts counts) const {
  _assetBundleManager.GetAssetFromBundleAsync<Sprite>(
      "dogitems", icon, {card, [=, &card](const auto& sprite) { card.Setup(sprite, nameKey, counts); }});
}

void RewardCardView::Factory::FillWithRecipe(RewardCardView& card, const Recipe& recipe) {
  // The card shows what the recipe makes, and any RecipeType other than "Kitchen" is taken to make
  // furniture.
  const RewardTypes outcome = recipe.RecipeType == "Kitchen" ? RewardTypes::Item : RewardTypes::Furniture;
  card.Setup(recipe.Outcome, outcome, recipe.GetNameID(), std::nullopt, true);
}

void RewardCardView::Setup(SpriteRef sprite, std::string_view nameKey, std::optional<Counts> counts) {
  // A null sprite leaves the picture as it was, but the name and counts are still shown.
  if (sprite) _itemImage->SetPicture(std::move(sprite));
  ShowTexts(nameKey, counts, false);
}

void RewardCardView::Setup(const std::string& itemID, RewardTypes type, std::string_view nameKey,
                           std::optional<Counts> counts, bool isBlueprint) {
  // The slot takes the place of the frame. Each call asks for another slot and removes none, so a
  // card should be set up this way just once.
  _itemFrame->SetActive(false);
  const Handle<ItemSlot> slot = Owner().GetContainer().Get<ItemSlot::Factory>()(*_itemNode);
  slot->Owner().GetRect()->Stretch();
  slot->SetItemInformation(itemID, type, Callback<>(), true);
  ShowTexts(nameKey, counts, isBlueprint);
}

void RewardCardView::ShowTexts(std::string_view nameKey, std::optional<Counts> counts, bool isBlueprint) {
  _textLocaliser->SetKeyAndUpdate(nameKey);
  _blueprintIcon->SetActive(isBlueprint);
  // Counts of zero are still counts and are shown; it takes nullopt to hide both numbers.
  _quantityImage->SetActive(counts.has_value());
  _inventoryDisplayRoot->SetActive(counts.has_value());
  if (!counts) return;
  _quantityText->SetText("x" + ShownNumber(counts->Gained));
  _inInventoryText->SetText(ShownNumber(counts->Owned));
}

void RewardCardView::Play(std::string_view animation) { _animationComponent->Play(animation); }

void RewardCardView::SetAnimationSpeed(float speed) { _animationComponent->Speed = speed; }
