/*
 * Binds each template to the factory of its view or stub, so that the toy desk's panels, their
 * cards and the ingredient entries can be created through the container.
 */
#include "crafting/view/toy_desk/toy_desk_injection.h"

#include "crafting/view/parts/recipe_ingredient_stub.h"
#include "crafting/view/toy_desk/toy_desk_cards.h"
#include "crafting/view/toy_desk/toy_desk_panels.h"

void ToyDeskInjection::Install(Container& container) {
  ToyDeskRepairView::Factory::Bind(container, _repairView);
  ToyDeskUpgradeView::Factory::Bind(container, _upgradeView);
  RepairStub::Factory::Bind(container, _repairStub);
  UpgradeStub::Factory::Bind(container, _upgradeStub);
  RecipeIngredientStub::Factory::Bind(container, _ingredientStub);
}
