/*
 * Marks on a card how the next recipe of its chain differs. The work starts once the base has its
 * own dish: the recipes are compared at once, the dishes when the next one has been delivered.
 * Each difference is next minus current, and a mark is hidden where it is zero.
 */
#include "crafting/view/cards/recipe_upgrade_stub.h"

#include <algorithm>
#include <cmath>

#include "content/texts/short_time.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "dogs/model/dog_item_manager.h"
#include "engine/core/data/text.h"
#include "engine/scene/drawing/label.h"

namespace {

template <class Number>
void ShowDifference(Object& mark, Label& text, Number difference) {
  mark.SetActive(difference != 0);
  // A negative number brings its own minus, so just the plus is added: going from 3 to 5 shows
  // "+2", from 5 to 3 "-2".
  text.SetText(Format(difference < 0 ? "{0}" : "+{0}", {difference}));
}

}  // namespace

void RecipeUpgradeStub::OnBaseLoadFinished() {
  const auto next = GetContainer().Get<KitchenRecipeManager>().GetNextRecipeInChain(Data->Chain);
  // At the end of a chain, or without a dish to compare with, the marks stay as they were.
  if (!next || !_itemOutcome) return;
  CompareRecipes(*next);
  _dogItemManager->GetItemAsync(next->Outcome, {*this, [this](Maybe<const DogItem> dish) {
                                                  if (dish) CompareDishes(*dish);
                                                }});
}

void RecipeUpgradeStub::CompareRecipes(const Recipe& next) {
  // Ingredients are compared by position, and the shortest of the four lists sets the limit: 4
  // ingredients with 3 marks compare the first 3.
  const std::size_t common =
      std::min({Data->Ingredients.size(), next.Ingredients.size(), _ingredientObjects.size(), _ingredientTexts.size()});
  for (std::size_t index = 0; index < common; ++index)
    ShowDifference(*_ingredientObjects[index], *_ingredientTexts[index],
                   next.Ingredients[index].ItemCount - Data->Ingredients[index].ItemCount);
  ShowDifference(*_amountObject, *_amountText, next.OutcomeCount - Data->OutcomeCount);
  ShowTimeDifference(*_cookTimeObject, *_cookTimeText, next.Timer - Data->Timer);
}

void RecipeUpgradeStub::CompareDishes(const DogItem& next) {
  ShowDifference(*_loyaltyObject, *_loyaltyText, next.BaselineAffection - _itemOutcome->BaselineAffection);
  ShowTimeDifference(*_dogTimeObject, *_dogTimeText, static_cast<float>(next.PlayTime - _itemOutcome->PlayTime));
}

void RecipeUpgradeStub::ShowTimeDifference(Object& mark, Label& text, float seconds) const {
  mark.SetActive(seconds != 0);
  // The sign is written apart and the time formatted from the absolute value: from 90 to 60
  // seconds gives "-" and the text for 30 seconds.
  text.SetText((seconds < 0 ? "-" : "+") + ShortTime(TimeSpan::FromSeconds(std::abs(seconds)), *_localisationManager));
}
