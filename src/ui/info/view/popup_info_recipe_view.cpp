/*
 * Looks up a recipe's row and shows its name, description and icon; without a row, the texts and
 * picture restored by BeginFill stay.
 */
#include "ui/info/view/popup_info_recipe_view.h"

#include "content/tables/database_manager.h"

void PopupInfoRecipeView::SetItemInformation(const std::string& id) {
  Log::Plain("Recipe ID " + id + " displaying info!");
  const auto show = [this](Maybe<const Recipe> recipe) {
    if (!recipe) return;
    ShowTexts(recipe->GetNameID(), recipe->GetDescriptionID());
    LoadPicture(recipe->GetIconBundle(), recipe->Icon);
  };
  _databaseManager->Recipes.GetItemAsync(id, {BeginFill(), show});
}
