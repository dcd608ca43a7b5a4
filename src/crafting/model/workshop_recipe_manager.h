#pragma once
#include "crafting/model/recipe_manager.h"

// The workbench, on which furniture is made.
class WorkshopRecipeManager : public RecipeManager {
 public:
  explicit WorkshopRecipeManager(Container& container);
};
