/*
 * Fills a tile with the text and icon of one kind of unlock. An id is first turned into its kind
 * by asking the catalogues, then takes the same path through Show.
 */
#include "livestream/view/summary/live_stream_level_up_stub.h"

#include "crafting/model/kitchen_recipe_manager.h"
#include "crafting/model/workshop_recipe_manager.h"
#include "dogs/model/dog_item_manager.h"

using enum UnlockDisplayTypes;

void LiveStreamLevelUpStub::Populate(UnlockDisplayTypes kind) {
  switch (kind) {
    case Workshop:
      return Show("WORKSHOP_UNLOCK_DESC", _blueprintUnlockSprite);
    case Kitchen:
      return Show("KITCHEN_UNLOCK_DESC", _recipeUnlockSprite);
    case CoinCap:
      return Show("COIN_UNLOCK_DESC", _coinCapUnlockSprite);
    case Shop:
      return Show("SHOP_UNLOCK_DESC", _shopUnlockSprite);
    case Item:
      return Show("ITEM_UNLOCK_DESC", _itemUnlockSprite);
    case None:
    case ItemChance:
      return;
  }
}

void LiveStreamLevelUpStub::Populate(std::string_view unlockID) {
  Container& scene = GetContainer();
  // The first catalogue that knows the id decides, so an id that is both a dog item and a recipe
  // shows as Shop.
  if (scene.Get<DogItemManager>().GetItem(unlockID))
    Populate(Shop);
  else if (scene.Get<KitchenRecipeManager>().GetRecipe(unlockID))
    Populate(Kitchen);
  else if (scene.Get<WorkshopRecipeManager>().GetRecipe(unlockID))
    Populate(Workshop);
}

void LiveStreamLevelUpStub::Show(std::string_view textKey, const SpriteRef& icon) {
  _unlockText->SetKeyAndUpdate(textKey);
  _unlockIcon->SetPicture(icon);
  // Turned on here, so a kind that returns without calling Show gets no hint from this code.
  _hint->SetActive(true);
}

// A hold that has asked already is no tap as well.
void LiveStreamLevelUpStub::OnRelease(Touch& touch) {
  if (!_isHold) touch.GivesClick = false;
  HoldSource::OnRelease(touch);
}
