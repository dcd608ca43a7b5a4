#pragma once
#include "engine/scene/files/references.h"

// The templates from which the kitchen's views make their parts.

// For the whole scene: events add cards of their own, and the workshop counts materials in the same way.
class RecipeCardInjection : public Installer {
 public:
  void Install(Container& container) override;

 private:
  Template recipeStubPrefab, recipeIngredientStubPrefab;
  DESCRIBE(recipeStubPrefab, recipeIngredientStubPrefab)
};

class KitchenInjection : public Installer {
 public:
  void Install(Container& container) override;

 private:
  Template _recipeView, _ovenStub, _ingredientStub, _ovenQueueStub, _buyRecipeStub, _lockedRecipeStub;
  DESCRIBE(_recipeView, _ovenStub, _ingredientStub, _ovenQueueStub, _buyRecipeStub, _lockedRecipeStub)
};

class RecipeUpgradeInjection : public Installer {
 public:
  void Install(Container& container) override;

 private:
  Template _ingredientStub, _lockedRecipeStub, _upgradeStub;
  DESCRIBE(_ingredientStub, _lockedRecipeStub, _upgradeStub)
};
