/*
 * Fills the upgrade popup for one kind of treat: SetUp writes the grade to come and its price,
 * then puts the recipes' cards into a single carousel. The popup buys nothing itself; a tap on its
 * button raises OnUpgradeRecipeRequested.
 */
#include "crafting/view/kitchen/kitchen_recipe_upgrade_view.h"

#include "app/state/game_server_data.h"
#include "content/texts/shown_number.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "crafting/view/cards/recipe_upgrade_stub.h"
#include "crafting/view/kitchen/kitchen_carousel.h"
#include "crafting/view/parts/locked_recipe_stub.h"
#include "engine/scene/drawing/label.h"
#include "ui/elements/localised_text.h"

void KitchenRecipeUpgradeView::OnCreate() {
  PopupBaseView::OnCreate();
  _upgradeButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnUpgradeRecipeRequested(); });
}

void KitchenRecipeUpgradeView::SetUp(const std::vector<const Recipe*>& recipeList) {
  // Heading, grade and price come from the first recipe alone; at() throws on an empty list.
  const Recipe& first = *recipeList.at(0);
  const int32_t tier = GetContainer().Get<GameServerData>().RecipeData.PurchasedRecipes.GetValue(first.Chain);
  // The stored tier counts from 0: tier 0 is grade 1 to the player, so the next is 2.
  const int32_t nextGrade = tier + 2;  // players count from 1
  _upgradeDescription->FormatLabel({"KITCHEN_UPGRADE_DESC", "CHAIN_" + first.ItemType, ToText(nextGrade)});
  // Needs a chain that still has a next recipe, as the result is used at once.
  _upgradeCost->SetText(
      ShownNumber(GetContainer().Get<KitchenRecipeManager>().GetNextRecipeInChain(first.Chain)->Price));
  _carousel->SetKind(first.ItemType);
  _carousel->ShowUpgradeButton(false);
  for (const Recipe* recipe : recipeList) AddCard(*recipe);
}

void KitchenRecipeUpgradeView::AddCard(const Recipe& recipe) {
  Container& container = GetContainer();
  Object& parent = _carousel->Owner();
  if (container.Get<GameServerData>().RecipeData.IsRecipeUnlocked(recipe.ID))
    _carousel->AddItem(container.Get<RecipeUpgradeStub::Factory>().Create(parent, recipe).GetRectTransform());
  else if (!recipe.HideLocked)
    _carousel->AddItem(*container.Get<LockedRecipeStub::Factory>().Create(parent, recipe).Owner().GetRect());
}
