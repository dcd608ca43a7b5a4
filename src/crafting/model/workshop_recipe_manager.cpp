#include "crafting/model/workshop_recipe_manager.h"

#include "app/state/game_server_data.h"
#include "quests/model/unlock_manager.h"

WorkshopRecipeManager::WorkshopRecipeManager(Container& container)
    : RecipeManager(container,
                    [&saved = container.Get<GameServerData>().RecipeData] {
                      return Station{"Workshop", saved.WorkshopStartTime, saved.WorkshopQueueInvItems,
                                     saved.CompletedWorkshopItems};
                    }()),
      _recipeData(container.Get<GameServerData>().RecipeData),
      _unlockManager(container.Get<UnlockManager>()) {}

std::vector<const Recipe*> WorkshopRecipeManager::GetUnlockedButUnownedGachaRecipes() const {
  std::vector<const Recipe*> plans = Recipes();
  std::erase_if(plans, [this](const Recipe* recipe) {
    const bool isOwned = _recipeData.IsRecipeUnlocked(recipe->ID) || _unlockManager.IsUnlocked(recipe->ID, false);
    return isOwned || !_unlockManager.IsUnlocked("GACHA_" + recipe->ID, false);
  });
  return plans;
}
