#include "crafting/controller/kitchen/kitchen_recipe_controller.h"

#include "app/audio/i_audio_interface.h"
#include "app/state/game_server_data.h"
#include "crafting/controller/kitchen/kitchen_recipe_upgrade_controller.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "crafting/view/interfaces/i_kitchen_recipe_view.h"
#include "economy/model/buffs/buff_manager.h"
#include "economy/model/i_reward_manager.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "quests/model/unlock_manager.h"
#include "ui/i_popup_controller.h"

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

// The player must have the full price, whatever a buff takes off it.
void KitchenRecipeController::Buy(const Recipe& recipe) {
  GameCurrencies& currencies = _gameServerData.Currencies;
  if (currencies.SoftCurrency() < recipe.Price) {
    auto& popups = _container.Get<IPopupController>();
    if (_popupGate.Enter())
      popups.ShowNotEnoughSC(popups.CurrentScene, popups.CurrentView, {}, _popupGate.Leave(*this));
    return;
  }
  _container.Get<IAudioInterface>().PlayOneShot("event:/SFX/Rewards/RewardItem");
  _eventManager.ObserveInteraction(InteractionIDs::KITCHEN_UNLOCK_ANY, 1);
  currencies.IncrementSC(-_recipeManager.GetUnlockPrice(recipe));
  _container.Get<IRewardManager>().GiveReward(RewardTypes::UnlockRecipe, recipe.ID, 1, RewardDisplayParams::None());
  Refresh(recipe.ID);
  _recipeView->SetUpgradeButton(recipe.ItemType, _recipeManager.IsUpgradeOffered(recipe.ItemType));
  _gameServerData.SaveState(false);
}

void KitchenRecipeController::OpenUpgrade(const Recipes& recipes) {
  if (_recipeUpgradeController) return;
  _recipeUpgradeController = _container.Make<KitchenRecipeUpgradeController>(recipes);
  _recipeUpgradeController->OnUpgradeCompleted.Add<&KitchenRecipeController::ShowUpgraded>(*this);
  _recipeUpgradeController->OnCloseRequested.Add(*this, [this] {
    if (const auto upgrade = std::exchange(_recipeUpgradeController, {})) upgrade->Destroy();
  });
  InitialiseChildController(*_recipeUpgradeController);
}

void KitchenRecipeController::ShowUpgraded(const Recipes& recipes) {
  if (recipes.empty()) return;
  for (const Recipe* recipe : recipes)
    _recipeView->ResetStub(recipe->ID, *_recipeManager.GetCurrentRecipeInChain(recipe->Chain));
  const auto next = _recipeManager.GetNextRecipeInChain(recipes.front()->Chain);
  const bool goesOn = next && _container.Get<UnlockManager>().IsUnlocked(next->ID, false);
  _recipeView->SetUpgradeButton(goesOn ? next->ItemType : recipes.front()->ItemType, goesOn);
  OnRecipesUpgraded();
}
