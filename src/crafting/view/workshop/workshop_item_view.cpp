/*
 * Adds a description and a craft cost to the card that RecipeStub fills, and draws the outcome as
 * furniture.
 */
#include "crafting/view/workshop/workshop_item_view.h"

#include "content/texts/shown_number.h"
#include "crafting/model/workshop_recipe_manager.h"
#include "engine/scene/drawing/label.h"
#include "ui/elements/localised_text.h"
#include "ui/slots/item_slot.h"

void WorkshopItemView::Initialise(Container& container) {
  RecipeStub::Initialise(container);
  _recipeManager = &container.Get<WorkshopRecipeManager>();
  _targetName = GuidanceTargetName::WORKSHOP_RECIPE;
}

void WorkshopItemView::SetElements(const Recipe& data) {
  RecipeStub::SetElements(data);
  _recipeDescription->SetKeyAndUpdate(data.GetDescriptionID());
  // The cost is written as a deduction, so a price of 50 shows as "-50".
  _craftCost->SetText("-" + ShownNumber(data.CraftPrice));
}

void WorkshopItemView::ShowOutcome() { _itemView->SetItemInformation(Data->Outcome, RewardTypes::Furniture, {}, true); }
