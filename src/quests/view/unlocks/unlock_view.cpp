/*
 * Picks the sign for an unlock by asking the shop items, the kitchen recipes and the workshop
 * recipes in turn; the first that knows the ID decides.
 */
#include "quests/view/unlocks/unlock_view.h"

#include "crafting/model/kitchen_recipe_manager.h"
#include "crafting/model/workshop_recipe_manager.h"
#include "dogs/model/dog_item_manager.h"

void UnlockView::Populate(std::string_view unlockID) {
  if (GetContainer().Get<DogItemManager>().GetItem(unlockID))
    _unlockIcon->SetPicture(_shopUnlockSprite);
  else if (GetContainer().Get<KitchenRecipeManager>().GetRecipe(unlockID))
    _unlockIcon->SetPicture(_recipeUnlockSprite);
  else if (GetContainer().Get<WorkshopRecipeManager>().GetRecipe(unlockID))
    _unlockIcon->SetPicture(_blueprintUnlockSprite);
}
