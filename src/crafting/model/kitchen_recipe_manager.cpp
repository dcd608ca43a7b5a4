#include "crafting/model/kitchen_recipe_manager.h"

#include <algorithm>

#include "app/state/game_server_data.h"

KitchenRecipeManager::KitchenRecipeManager(Container& container)
    : RecipeManager(container, [&saved = container.Get<GameServerData>().RecipeData] {
        return Station{"Kitchen", saved.OvenStartTime, saved.OvenQueueItems, saved.CompletedKitchenInvItems};
      }()) {}

std::vector<const Recipe*> KitchenRecipeManager::GetRecipesInChain(std::string_view chainID) const {
  std::vector<const Recipe*> chain;
  for (const Recipe* recipe : Recipes())
    if (recipe->Chain == chainID)
      chain.insert(std::ranges::upper_bound(chain, recipe->SequenceNum, {}, &Recipe::SequenceNum), recipe);
  return chain;
}

std::string KitchenRecipeManager::GetChainOutcomeForItem(const std::string& itemID) const {
  const auto recipe = GetRecipeByItem(itemID);
  const auto first = recipe ? GetRecipe(recipe->Chain) : nullptr;
  return first ? first->Outcome : itemID;
}
