#pragma once
#include "crafting/model/recipe_manager.h"

// The oven. Its recipes come in chains: the tiers of one treat.
class KitchenRecipeManager : public RecipeManager {
 public:
  explicit KitchenRecipeManager(Container& container);

  std::vector<const Recipe*> GetRecipesInChain(std::string_view chainID) const;  // the lowest tier first
  // The lowest tier of a treat, under which quests know all of them; what has no recipe is itself.
  std::string GetChainOutcomeForItem(const std::string& itemID) const;
};
