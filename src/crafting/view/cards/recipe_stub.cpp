/*
 * Fills a recipe's card and keeps it current. The factory picks or copies a card and hands it its
 * recipe through SetElements, which builds the ingredients, refreshes the numbers and then asks
 * for the dish. The dish comes through a callback, and OnBaseLoadFinished tells subclasses when
 * that is over. Initialise has to run before SetElements, because it fetches the managers that the
 * numbers come from. After that, purchases and inventory changes lead back to Refresh.
 */
#include "crafting/view/cards/recipe_stub.h"

#include "app/state/game_server_data.h"
#include "content/texts/short_time.h"
#include "content/texts/shown_number.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "crafting/view/parts/recipe_ingredient_stub.h"
#include "crafting/view/parts/shown_price.h"
#include "dogs/model/dog_item_manager.h"
#include "economy/model/inventory_manager.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/widgets/button.h"
#include "tutorial/view/targets/guidance_target.h"
#include "ui/buttons/i_button_view.h"
#include "ui/elements/localised_text.h"
#include "ui/slots/item_slot.h"

IRecipeStub& RecipeStub::Factory::Create(const Recipe& data, Object& parent) const {
  const auto special = recipeToFactory.find(data.ID);
  // A creator subscribed for this very recipe ID wins over the pattern. Either way the card gets
  // its data below, so a creator need not call SetElements itself.
  IRecipeStub& stub =
      special != recipeToFactory.end() ? special->second(data, parent) : *_pattern.Copy(parent).Get<IRecipeStub>();
  stub.SetElements(data);
  return stub;
}

void RecipeStub::Factory::SubscribeRecipeToFactory(const std::string& recipeID, Creator creator) {
  // A second creator for the same ID replaces the first.
  recipeToFactory[recipeID] = std::move(creator);
}

bool RecipeStub::Factory::UnsubscribeRecipeFromFactory(const std::string& recipeID) {
  return recipeToFactory.erase(recipeID) > 0;
}

void RecipeStub::Initialise(Container& container) {
  _gameServerData = &container.Get<GameServerData>();
  _recipeManager = &container.Get<KitchenRecipeManager>();
  _dogItemManager = &container.Get<DogItemManager>();
  _localisationManager = &container.Get<ILocalisationManager>();
  _gameServerData->RecipeData.OnRecipePurchased.Add<&RecipeStub::HandleOnRecipePurchased>(*this);
  container.Get<InventoryManager>().OnInventoryModified.Add<&RecipeStub::Refresh>(*this);
  _itemButton->Clicked.Add<&RecipeStub::RequestMake>(*this);
  // The make button, the dish and the ingredients all end in the same request, while buying has
  // its own event.
  _makeRecipeButton->OnButtonTap.Add(*this, [this](IButtonView&) { RequestMake(); });
  _buyRecipeButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnBuyRecipeRequested(*Data); });
}

void RecipeStub::SetElements(const Recipe& data) {
  Data = &data;
  Owner().Name = OwnedAs();
  // The target's ID contains the owned name, so it is overridden before it registers; a card given
  // another recipe registers under the new name.
  if (_guidanceTarget) _guidanceTarget->OverrideID(GuidanceTargetID(_targetName, OwnedAs())).Register();
  HighlightStub(false);
  if (_eventBanner) _eventBanner->SetActive(data.Rarity == Rarities::Event);
  _recipeName->SetKeyAndUpdate(data.GetNameID());
  // Has to come before Refresh, which pairs the stubs with Data->Ingredients by position; stubs
  // left from a longer recipe would index past the end.
  CreateIngredients();
  Refresh();
  ShowOutcome();
}

void RecipeStub::CreateIngredients() {
  _ingredients->DestroyChildren();
  _ingredientStubs.clear();
  const auto& factory = GetContainer().Get<RecipeIngredientStub::Factory>();
  for (const RecipeIngredient& ingredient : Data->Ingredients) {
    auto& stub = factory.Create(*_ingredients, ingredient.DogItemID, _recipeManager->GetNeededCount(ingredient));
    stub.OnIngredientRequested.Add(*this, [this](const std::string&) { RequestMake(); });
    _ingredientStubs.push_back(&stub);
  }
}

void RecipeStub::ShowOutcome() {
  _dogItemManager->GetItemAsync(Data->Outcome, {*this, [this](Maybe<const DogItem> dish) { ShowDish(dish); }});
}

void RecipeStub::ShowDish(Maybe<const DogItem> dish) {
  _itemOutcome = dish;
  if (dish) {
    _friendship->SetText("+" + ShownNumber(dish->BaselineAffection));
    _itemView->SetItemInformation(*dish, Data->OutcomeCount, {}, true);
    _playTime->SetText(ShortTime(TimeSpan::FromSeconds(dish->PlayTime), *_localisationManager));
  }
  // Also runs when the dish was not found, so an override has to check _itemOutcome before using
  // it.
  OnBaseLoadFinished();
}

void RecipeStub::HandleOnRecipePurchased(const std::string& id) {
  // The id of a purchase is a chain for a recipe that has one, so it is compared with OwnedAs and
  // not with the recipe's ID.
  if (Data && OwnedAs() == id) Refresh();
}

void RecipeStub::Refresh() {
  // The inventory can change before SetElements has given the card a recipe, and then there is
  // nothing to show yet.
  if (!IsAlive() || !Data) return;
  SetIsPurchased();
  // The counts are asked for anew each time because a buff may have changed them since the stubs
  // were made.
  for (std::size_t index = 0; index < _ingredientStubs.size(); ++index)
    _ingredientStubs[index]->Refresh(_recipeManager->GetNeededCount(Data->Ingredients[index]));
  _timeToCook->SetText(ShortTime(_recipeManager->GetCraftTime(*Data), *_localisationManager));
}

void RecipeStub::SetIsPurchased() {
  const bool isBought = _gameServerData->RecipeData.IsRecipePurchased(OwnedAs());
  _lockedPanel->SetActive(!isBought);
  _buyRecipePanel->SetActive(isBought);
  // The price lies on the locked panel's side, so it is left as it was once the recipe is bought.
  if (isBought) return;
  ShowPrice(*_buyRecipeButtonText, _recipeManager->GetUnlockPrice(*Data), *_localisationManager);
}

void RecipeStub::HighlightStub(bool highlight) {
  // Data may still be null here, in which case the plain outline is used.
  const Color& outline = Data && Data->Rarity == Rarities::Event ? _eventOutlineColor : _outlineColor;
  _backing->Tint = highlight ? _highlightColor : outline;
}

Handle<IGuidanceTargetCore> RecipeStub::GetGuidanceTarget() const { return _guidanceTarget.Get(); }
