/*
 * Gives the reward types their log text and the little behaviour they have besides data. The
 * ToString overrides write what identifies a reward, and TextOf puts NULL in place of an ID, row
 * or model that is not set. A reward can therefore be logged before its rows have been looked up.
 */
#include "economy/model/rewards/reward_item_params.h"

#include "content/rows/dogs/skin_definition.h"
#include "content/rows/items/dog_item.h"
#include "content/rows/items/recipe.h"
#include "content/rows/rewards/reward_bundle.h"
#include "content/rows/world/furniture_definition.h"
#include "dogs/model/dog_data.h"
#include "engine/core/data/enums.h"
#include "engine/core/data/text.h"

namespace {

std::string TextOf(const std::string& id) { return id.empty() ? "NULL" : id; }
// Takes shared_ptr and Maybe alike. A std::string goes to the overload above, since a plain
// function is preferred to a template that matches equally well.
std::string TextOf(const auto& object) { return object ? object->ToString() : "NULL"; }

}  // namespace

RewardItemCurrencyParams& RewardItemCurrencyParams::SetCurrencyType(RewardTypes type) {
  _rewardType = type;
  return *this;
}

// Keeps a reference to the row, so the recipe must outlive these params; only its ID is copied.
RewardItemRecipeParams::RewardItemRecipeParams(const ::Recipe& recipe) : Recipe(recipe) { ItemID = recipe.ID; }

// Without a dog an empty ID stands in, because PrepareSkin logs the reward before it has looked
// the dog up.
std::string RewardItemDogSkinParams::SkinCode() const { return DogData::GetSkinCode(Dog ? Dog->ID : "", SkinID); }

// --- for the log

std::string RewardItemBaseParams::ToString() const {
  return Format("RewardItem(Reward Type: {0})", {NameOf(RewardType())});
}
std::string RewardItemCurrencyParams::ToString() const {
  return "RewardCurrency(CURRENCY ID:" + NameOf(_rewardType) + ")";
}
std::string RewardItemItemParams::ToString() const {
  return "RewardItem(ITEM ID:" + TextOf(ItemID) + ", Object:" + TextOf(Item) + ")";
}
std::string RewardInventoryItemParams::ToString() const {
  return "RewardItem(ITEM ID:" + TextOf(ItemID) + ", Object:" + InventoryItem.ToString() + ")";
}
std::string RewardItemLoyaltyParams::ToString() const {
  return "RewardItem(LOYALTY ID:" + TextOf(ItemID) + ", Object:" + TextOf(Dog) + ")";
}
std::string RewardItemUnlockFunctionalityParams::ToString() const {
  return "RewardUnlockFunctionality(Functionality ID:" + TextOf(ItemID) + ")";
}
std::string RewardItemRecipeParams::ToString() const { return "RewardItem(Recipe ID:" + TextOf(Recipe.ID) + ")"; }
std::string RewardItemAnimationParams::ToString() const {
  return "RewardItem(Recipe ID:" + TextOf(ItemID) + ", Dog:" + TextOf(DogModel) + ", Animation:" + TextOf(AnimationID) +
         ")";
}
std::string RewardItemDogParams::ToString() const {
  return "RewardItem(Dog ID:" + TextOf(ItemID) + ", Dog:" + TextOf(Dog) + ")";
}
std::string RewardItemFurnitureParams::ToString() const {
  return "RewardItem(Furniture ID:" + TextOf(ItemID) + ", Furniture:" + TextOf(Furniture) + ")";
}
std::string RewardItemDogSkinParams::ToString() const { return "RewardItem(Skin:" + SkinCode() + ")"; }
std::string RewardItemBundleParams::ToString() const {
  return "RewardBundle(BUNDLE ID:" + TextOf(ItemID) + ", Object:" + TextOf(Bundle) + ")";
}
