#pragma once
#include "crafting/model/recipe_manager.h"

class RecipeData;
class UnlockManager;

// The workbench, on which furniture is made.
class WorkshopRecipeManager : public RecipeManager {
 public:
  explicit WorkshopRecipeManager(Container& container);

  std::vector<const Recipe*> GetUnlockedButUnownedGachaRecipes() const;  // the plans that boxes may still hold

 private:
  const RecipeData& _recipeData;
  const UnlockManager& _unlockManager;
};
