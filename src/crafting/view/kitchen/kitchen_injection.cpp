/*
 * Binds the factories through which the kitchen's page, oven, panel and upgrade popup later make
 * their parts. A view that asks the container for a factory needs the matching installer to have
 * run before.
 */
#include "crafting/view/kitchen/kitchen_injection.h"

#include "crafting/view/cards/recipe_upgrade_stub.h"
#include "crafting/view/kitchen/kitchen_recipe_view.h"
#include "crafting/view/kitchen/oven_stub.h"
#include "crafting/view/parts/buy_recipe_stub.h"
#include "crafting/view/parts/locked_recipe_stub.h"
#include "crafting/view/parts/oven_queue_stub.h"
#include "crafting/view/parts/recipe_ingredient_stub.h"

void RecipeCardInjection::Install(Container& container) {
  // Bound as IRecipeStubFactory, the type that KitchenRecipeView asks for. The lambda holds its
  // own copy of the Template, so it does not lean on this installer.
  container.BindMade<RecipeStub::Factory, IRecipeStubFactory>(
      [card = recipeStubPrefab] { return std::make_shared<RecipeStub::Factory>(card); });
  RecipeIngredientStub::Factory::Bind(container, recipeIngredientStubPrefab);
}

void KitchenInjection::Install(Container& container) {
  KitchenRecipeView::Factory::Bind(container, _recipeView);
  OvenStub::Factory::Bind(container, _ovenStub);
  RecipeIngredientStub::Factory::Bind(container, _ingredientStub);
  OvenQueueStub::Factory::Bind(container, _ovenQueueStub);
  BuyRecipeStub::Factory::Bind(container, _buyRecipeStub);
  LockedRecipeStub::Factory::Bind(container, _lockedRecipeStub);
}

void RecipeUpgradeInjection::Install(Container& container) {
  RecipeIngredientStub::Factory::Bind(container, _ingredientStub);
  // KitchenRecipeUpgradeView::AddCard takes its locked and upgrade cards from these two.
  LockedRecipeStub::Factory::Bind(container, _lockedRecipeStub);
  RecipeUpgradeStub::Factory::Bind(container, _upgradeStub);
}
