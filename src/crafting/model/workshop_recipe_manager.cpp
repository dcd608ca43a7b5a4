/*
 * Ties the shared queue logic to the workbench's own fields of the saved game and supplies what
 * the base leaves open: how a recipe is owned and what an unlock does. An unlock raised by the
 * recipe data reaches HandleOnItemUnlocked, which notes the recipe's kind as new. The queries
 * start from the base's list and filter a copy of it.
 */
#include "crafting/model/workshop_recipe_manager.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "quests/model/unlock_manager.h"

WorkshopRecipeManager::WorkshopRecipeManager(Container& container)
    : RecipeManager(container, [&saved = container.Get<GameServerData>().RecipeData] {
        // These are references into the saved RecipeData, so the base's queue changes land there
        // directly and GameServerData has to outlive this manager.
        return Station{"Workshop", saved.WorkshopStartTime, saved.WorkshopQueueInvItems, saved.CompletedWorkshopItems,
                       saved.WorkshopQueueSize};
      }()) {}

void WorkshopRecipeManager::ListenToUnlocks() {
  RecipeManager::ListenToUnlocks();
  _gameServerData.RecipeData.OnWorkshopRecipeUnlocked.Add<&WorkshopRecipeManager::HandleOnItemUnlocked>(*this);
}

void WorkshopRecipeManager::Dispose() {
  // Mirrors ListenToUnlocks; without it the saved data would go on calling a disposed manager.
  _gameServerData.RecipeData.OnWorkshopRecipeUnlocked.Remove<&WorkshopRecipeManager::HandleOnItemUnlocked>(*this);
  RecipeManager::Dispose();
}

std::vector<const Recipe*> WorkshopRecipeManager::GetRecipesByItemType(std::string_view itemType) const {
  std::vector<const Recipe*> recipes = Recipes();
  std::erase_if(recipes, [itemType](const Recipe* recipe) { return recipe->ItemType != itemType; });
  return recipes;
}

std::vector<const Recipe*> WorkshopRecipeManager::GetUnlockedButUnownedGachaRecipes() const {
  std::vector<const Recipe*> plans = Recipes();
  std::erase_if(plans, [this](const Recipe* recipe) {
    const bool isOwned = _gameServerData.RecipeData.IsRecipeUnlocked(recipe->ID);
    // A plan's unlock has its own key: recipe "Sofa1" is looked up as "GACHA_Sofa1".
    return isOwned || !_unlockManager.IsUnlocked("GACHA_" + recipe->ID, false);
  });
  return plans;
}

void WorkshopRecipeManager::HandleOnItemUnlocked(const std::string& id) {
  std::vector<std::string>& newTypes = _gameServerData.RecipeData.NewWorkshopRecipeTypeList;
  const auto recipe = GetRecipe(id);
  // An id that is no workbench recipe finds nothing and is ignored, and a kind already in the list
  // is not added twice.
  if (recipe && !std::ranges::count(newTypes, recipe->ItemType)) newTypes.push_back(recipe->ItemType);
}

void WorkshopRecipeManager::Own(const Recipe& recipe) { _gameServerData.RecipeData.PurchaseRecipe(recipe.ID); }
