/*
 * Fills the recipe book's page and handles its purchases and upgrades. RegisterView must come
 * first, as it stores the view that the other methods write to. A purchase is settled here, while
 * an upgrade runs in a child controller that reports back through ShowUpgraded, which passes the
 * news on to the kitchen.
 */
#include "crafting/controller/kitchen/kitchen_recipe_controller.h"

#include "app/audio/i_audio_interface.h"
#include "app/state/game_server_data.h"
#include "crafting/controller/kitchen/kitchen_recipe_upgrade_controller.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "crafting/view/interfaces/i_kitchen_recipe_view.h"
#include "economy/model/buffs/buff_manager.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"

KitchenRecipeController::KitchenRecipeController(Container& container)
    : _container(container),
      _gameServerData(container.Get<GameServerData>()),
      _eventManager(container.Get<InteractionEventManager>()),
      _recipeManager(container.Get<KitchenRecipeManager>()) {}

void KitchenRecipeController::RegisterView(IKitchenRecipeView& recipeView) {
  _recipeView = &recipeView;
  recipeView.OnMakeRecipeRequested.Add(*this, [this](const Recipe& recipe) { OnMakeRecipeRequested(recipe); });
  recipeView.OnBuyRecipeRequested.Add<&KitchenRecipeController::Buy>(*this);
  recipeView.OnUpgradeRecipeRequested.Add<&KitchenRecipeController::OpenUpgrade>(*this);
  _container.Get<BuffManager>().OnBuffsChanged.Add(*this, [this] {
    // Buffs can change after the view has gone, hence the check.
    if (_recipeView) _recipeView->RefreshAllStubs();
  });
  FillBook();
}

void KitchenRecipeController::FillBook() {
  _recipeView->ResetStubs();
  _eventManager.ObserveInteraction(InteractionIDs::KITCHEN_BUTTON_RECIPES, 1);
  for (const Recipes& kind : _recipeManager.GetRecipesByTypeChain()) _recipeView->SetupRecipeCarousel(kind);
}

void KitchenRecipeController::Refresh(const std::string& recipeID) { _recipeView->Refresh(recipeID); }

void KitchenRecipeController::ScrollTo(const std::string& chainID) {
  if (_recipeView) _recipeView->ScrollTo(chainID);
}

void KitchenRecipeController::Buy(const Recipe& recipe) {
  if (!_recipeManager.CanBuy(recipe)) return _popupGate.OfferCoins(_container.Get<IPopupController>(), *this);
  _container.Get<IAudioInterface>().PlayOneShot("event:/SFX/Rewards/RewardItem");
  _eventManager.ObserveInteraction(InteractionIDs::KITCHEN_UNLOCK_ANY, 1);
  // The purchase comes before the redraws, which ask for the new state: this recipe may be the one
  // that makes an upgrade of its kind available.
  _recipeManager.Buy(recipe, RewardDisplayParams::None());
  Refresh(recipe.ID);
  _recipeView->SetUpgradeButton(recipe.ItemType, _recipeManager.IsUpgradeOffered(recipe.ItemType));
  _gameServerData.SaveState(false);
}

void KitchenRecipeController::OpenUpgrade(const Recipes& recipes) {
  // One upgrade at a time; a second request is ignored until the first has closed.
  if (_recipeUpgradeController) return;
  _recipeUpgradeController = _container.Make<KitchenRecipeUpgradeController>(recipes);
  _recipeUpgradeController->OnUpgradeCompleted.Add<&KitchenRecipeController::ShowUpgraded>(*this);
  _recipeUpgradeController->OnCloseRequested.Add(*this, [this] {
    // The member is emptied before Destroy, so a repeated close request finds nothing to do. The
    // local pointer keeps the child alive until Destroy returns.
    if (const auto upgrade = std::exchange(_recipeUpgradeController, {})) upgrade->Destroy();
  });
  InitialiseChildController(*_recipeUpgradeController);
}

void KitchenRecipeController::ShowUpgraded(const Recipes& recipes) {
  if (recipes.empty()) return;
  // The page still knows each stub by the old recipe's ID, so that ID finds the stub and the
  // chain's current recipe fills it. A stub of tier 1 thus turns into tier 2.
  for (const Recipe* recipe : recipes)
    _recipeView->ResetStub(recipe->ID, *_recipeManager.GetCurrentRecipeInChain(recipe->Chain));
  const std::string& kind = recipes.front()->ItemType;
  _recipeView->SetUpgradeButton(kind, _recipeManager.IsUpgradeOffered(kind));
  // Comes last, when the page is up to date; KitchenController then swaps its selected recipe.
  OnRecipesUpgraded();
}
