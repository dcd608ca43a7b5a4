/*
 * Fills the repair and upgrade cards of a toy's recipe and reports a tap on their button with that
 * recipe. Each card's Initialise connects its button through RequestOnTap. SetElements calls Begin
 * before anything else, because Begin stores the recipe and empties the ingredient list that
 * AddIngredient fills. Pictures and the upgrade's outcome are requested asynchronously, so they
 * can appear after the texts.
 */
#include "crafting/view/toy_desk/toy_desk_cards.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/rows/items/recipe.h"
#include "content/texts/i_localisation_manager.h"
#include "content/texts/shown_number.h"
#include "crafting/view/parts/recipe_ingredient_stub.h"
#include "dogs/model/dog_item_manager.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "ui/buttons/i_button_view.h"
#include "ui/elements/localised_text.h"

void ToyDeskCard::RequestOnTap(const char* button) {
  // The handler reads _recipe at the moment of the tap, so it can be added before Begin has set
  // it.
  Owner().Find(button)->Get<IButtonView>()->OnButtonTap.Add(*this,
                                                            [this](IButtonView&) { OnMakeRecipeRequested(*_recipe); });
}

void ToyDeskCard::Begin(const Recipe& recipe) {
  _recipe = &recipe;
  Owner().Find("Ingredients")->DestroyChildren();
  Owner().Find("RecipeName")->Get<LocalisedText>()->SetKeyAndUpdate(recipe.GetNameID());
}

void ToyDeskCard::AddIngredient(const std::string& itemID, int32_t count) {
  GetContainer().Get<RecipeIngredientStub::Factory>().Create(*Owner().Find("Ingredients"), itemID, count);
}

void ToyDeskCard::ShowPicture(const char* image, const std::string& spriteName) {
  Image& target = *Owner().Find(image)->Get<Image>();
  GetContainer().Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>(
      "dogitems", spriteName, {target, [&target](auto sprite) { target.SetPicture(sprite); }});
}

void RepairStub::SetElements(const Recipe& recipe) {
  Begin(recipe);
  Owner().Find("RepairButton/RepairAmount")->Get<Label>()->SetText(ShownNumber(recipe.Price));
  ShowPicture("ItemHolder/ItemIcon", recipe.Icon);
  // The level is the last character of the ID, so an ID that ends in 3 gives "3". An empty ID is
  // caught first, because size() - 1 would wrap around and substr would throw.
  const std::string level = recipe.ID.empty() ? "" : recipe.ID.substr(recipe.ID.size() - 1);
  Owner()
      .Find("ItemHolder/ItemLevel")
      ->Get<Label>()
      ->SetText(Format(GetContainer().Get<ILocalisationManager>().GetString("TOY_LEVEL"), {level}));
  for (const RecipeIngredient& ingredient : recipe.Ingredients)
    AddIngredient(ingredient.DogItemID, ingredient.ItemCount);
}

void UpgradeStub::SetElements(const Recipe& recipe) {
  Begin(recipe);
  Owner().Find("RecipeDescription")->Get<LocalisedText>()->SetKeyAndUpdate(recipe.GetDescriptionID());
  ShowPicture("Image", recipe.Icon);
  const auto showOutcome = [this](Maybe<const DogItem> toy) {
    // Without a toy for the outcome no second picture is requested.
    if (toy) ShowPicture("Image2", toy->SpriteName);
  };
  GetContainer().Get<DogItemManager>().GetItemAsync(recipe.Outcome, {*this, showOutcome});
  // The needed count is fixed at 1 here, not taken from ItemCount.
  for (const RecipeIngredient& ingredient : recipe.Ingredients) AddIngredient(ingredient.DogItemID, 1);
}
