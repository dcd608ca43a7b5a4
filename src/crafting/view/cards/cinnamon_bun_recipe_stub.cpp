/*
 * Adds the coin picture and the event's points to the recipe card; the picture may arrive later,
 * and is skipped when the icon or the sprite is missing.
 */
#include "crafting/view/cards/cinnamon_bun_recipe_stub.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/texts/shown_number.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"

void CinnamonBunRecipeStub::OnCreate() {
  const auto show = [this](const auto& coins) {
    if (_unlockCurrencyIcon && coins) _unlockCurrencyIcon->SetPicture(coins);
  };
  GetContainer().Get<AssetBundleManager>().LoadSprite("dogitems", "Icon_Coins", {*this, show});
}

void CinnamonBunRecipeStub::SetCustomValues(int32_t eventValue) {
  _eventPoints->SetText("+" + ShownNumber(eventValue));
}
