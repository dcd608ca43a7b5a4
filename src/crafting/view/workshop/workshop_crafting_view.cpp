/*
 * Ties the shared machine slot to the workshop's machine and adds a picture of the furniture in
 * progress with its count.
 */
#include "crafting/view/workshop/workshop_crafting_view.h"

#include "crafting/model/workshop_recipe_manager.h"
#include "ui/slots/item_slot.h"

void WorkshopCraftingView::Initialise(Container& container) {
  Watch(container.Get<WorkshopRecipeManager>(), "WorkshopEmpty");
}

void WorkshopCraftingView::SetItemData(const Recipe& recipe) {
  ShowWorking(recipe);
  _itemSlot->SetItemInformation(recipe.Outcome, RewardTypes::Furniture, recipe.OutcomeCount, {}, true);
}
