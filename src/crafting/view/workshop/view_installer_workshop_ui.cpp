/*
 * Binds the workshop's six templates to their factories. The recipe list, its plan cards and
 * locked cards, the ingredient entries, the queue places and the bench slot are made through them,
 * so these bindings have to precede the first Create.
 */
#include "crafting/view/workshop/view_installer_workshop_ui.h"

#include "crafting/view/parts/locked_recipe_stub.h"
#include "crafting/view/parts/oven_queue_stub.h"
#include "crafting/view/parts/recipe_ingredient_stub.h"
#include "crafting/view/workshop/workshop_crafting_view.h"
#include "crafting/view/workshop/workshop_item_view.h"
#include "crafting/view/workshop/workshop_recipe_view.h"

void ViewInstaller_WorkshopUI::Install(Container& container) {
  WorkshopRecipeView::Factory::Bind(container, blueprintViewPrefab);
  WorkshopItemView::Factory::Bind(container, workshopItemView);
  RecipeIngredientStub::Factory::Bind(container, recipeIngredientStub);
  OvenQueueStub::Factory::Bind(container, ovenQueueStub);
  WorkshopCraftingView::Factory::Bind(container, workshopCraftingView);
  LockedRecipeStub::Factory::Bind(container, lockedRecipeStub);
}
