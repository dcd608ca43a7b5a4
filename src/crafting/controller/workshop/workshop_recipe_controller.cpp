/*
 * Fills the book with plans of one kind and handles their sale. RegisterView connects the view and
 * lists the first kind; later kinds come through CreateRecipeListItems. A tap to make a plan is
 * only passed on, while a tap to buy is settled here and then saved.
 */
#include "crafting/controller/workshop/workshop_recipe_controller.h"

#include <map>

#include "app/state/game_server_data.h"
#include "crafting/model/workshop_recipe_manager.h"
#include "crafting/view/interfaces/i_workshop_view.h"
#include "economy/model/buffs/buff_manager.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"

WorkshopRecipeController::WorkshopRecipeController(Container& container)
    : _container(container),
      _gameServerData(container.Get<GameServerData>()),
      _recipeManager(container.Get<WorkshopRecipeManager>()) {}

void WorkshopRecipeController::RegisterView(IWorkshopRecipeView& recipeView) {
  _recipeView = &recipeView;
  recipeView.OnMakeRecipeRequested.Add(*this, [this](const Recipe& recipe) { OnMakeRecipeRequested(recipe); });
  recipeView.OnBuyRecipeRequested.Add<&WorkshopRecipeController::Buy>(*this);
  _container.Get<BuffManager>().OnBuffsChanged.Add<&WorkshopRecipeController::RefreshAllRecipes>(*this);
  CreateRecipeListItems(IWorkshopView::FirstType);
}

// Those that the player has, those for sale, and the first that is still locked.
void WorkshopRecipeController::CreateRecipeListItems(const std::string& sortType) {
  const RecipeData& saved = _gameServerData.RecipeData;
  // False sorts before true, so owned plans precede those for sale, and within each group the
  // lower Priority comes first. An owned plan with priority 5 thus stands before one for sale with
  // priority 1.
  std::multimap<std::pair<bool, int32_t>, const Recipe*> unlocked;  // equals stay in the table's order
  Maybe<const Recipe> locked;
  for (const Recipe* recipe : _recipeManager.GetRecipesByItemType(sortType)) {
    if (saved.IsRecipeUnlocked(recipe->ID))
      unlocked.emplace(std::pair(!saved.IsRecipePurchased(recipe->ID), recipe->Priority), recipe);
    else if (!locked)
      locked = recipe;
  }

  _recipeView->ResetStubs();
  for (const auto& [place, recipe] : unlocked) _recipeView->SetUpRecipeStub(*recipe);
  // This is the first locked plan in the manager's order, whatever its Priority, and it goes last.
  if (locked) _recipeView->SetUpLockedStub(*locked);
}

void WorkshopRecipeController::RefreshRecipe(const std::string& recipeID) {
  if (_recipeView) _recipeView->Refresh(recipeID);
}

void WorkshopRecipeController::RefreshAllRecipes() {
  if (_recipeView) _recipeView->RefreshAllStubs();
}

void WorkshopRecipeController::Buy(const Recipe& recipe) {
  // A plan that can't be bought leads to the coin offer, with nothing reported or saved.
  if (!_recipeManager.CanBuy(recipe)) return _popupGate.OfferCoins(_container.Get<IPopupController>(), *this);
  _container.Get<InteractionEventManager>().ObserveInteraction(InteractionIDs::WORKSHOP_UNLOCK_ANY, 1);
  _recipeManager.Buy(recipe, {.Title = "NEW RECIPE UNLOCKED!"});
  // Only this plan's stub is refreshed; its place in the order is worked out again when
  // CreateRecipeListItems next runs.
  RefreshRecipe(recipe.ID);
  _gameServerData.SaveState(false);
}
