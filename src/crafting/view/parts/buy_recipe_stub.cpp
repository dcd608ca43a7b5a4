/*
 * Offers one recipe for sale, showing its price and passing it to OnBuyRecipeRequested on a tap;
 * SetElements must therefore come before the first tap.
 */
#include "crafting/view/parts/buy_recipe_stub.h"

#include "content/rows/items/recipe.h"
#include "content/texts/shown_number.h"
#include "engine/scene/drawing/label.h"

void BuyRecipeStub::Initialise(Container&) {
  GetButtonView().OnButtonTap.Add(*this, [this](IButtonView&) { OnBuyRecipeRequested(*RecipeData); });
}

void BuyRecipeStub::SetElements(const Recipe& data) {
  // Keeps the address and not a copy, so the recipe must outlive its use here.
  RecipeData = &data;
  Owner().Find("UnlockRecipeButton/Text")->Get<Label>()->SetText("-" + ShownNumber(data.Price));
}

IButtonView& BuyRecipeStub::GetButtonView() const { return *Owner().Find("UnlockRecipeButton")->Get<IButtonView>(); }
