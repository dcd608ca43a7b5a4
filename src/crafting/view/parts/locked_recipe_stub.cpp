/*
 * Keeps the recipe it is given and writes that recipe's unlock condition on the card.
 */
#include "crafting/view/parts/locked_recipe_stub.h"

#include "app/state/game_server_data.h"
#include "content/rows/items/recipe.h"
#include "ui/elements/localised_text.h"

void LockedRecipeStub::SetElements(const Recipe& data) {
  RecipeData = &data;
  // Without a condition the label keeps the text it had.
  if (const auto condition = GetContainer().Get<GameServerData>().RecipeData.GetRecipeUnlockString(data.ID))
    Owner().Find("Text")->Get<LocalisedText>()->SetTextExplicit(*condition);
}
