/*
 * Shows a popup for a set of recipes, takes soft currency once and moves each recipe's chain up.
 * It does not remove itself but raises OnCloseRequested and leaves the rest to its owner.
 */
#include "crafting/controller/kitchen/kitchen_recipe_upgrade_controller.h"

#include "app/state/game_server_data.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "crafting/view/interfaces/i_kitchen_recipe_upgrade_view.h"
#include "ui/scenes/i_scene_loader.h"

KitchenRecipeUpgradeController::KitchenRecipeUpgradeController(Container& container,
                                                               std::vector<const Recipe*> recipesToUpgrade)
    : _container(container),
      _sceneLoader(container.Get<ISceneLoader>()),
      _recipesToUpgrade(std::move(recipesToUpgrade)) {}

void KitchenRecipeUpgradeController::SetupViews() {
  _sceneLoader.LoadUIAsync<IKitchenRecipeUpgradeView>(UIScene::RecipeUpgradeUI, "RecipeUpgradeUI",
                                                      {*this, [this](auto view) { OnViewLoaded(view); }}, true);
}

void KitchenRecipeUpgradeController::CleanupViews() {
  _sceneLoader.UnloadUIAsync(UIScene::RecipeUpgradeUI, _recipeUpgradeView);
}

void KitchenRecipeUpgradeController::OnViewLoaded(Handle<IKitchenRecipeUpgradeView> view) {
  // Without a view the popup could never be closed by hand, and the recipe book would refuse to
  // open another.
  if (!view) return OnCloseRequested();
  _recipeUpgradeView = view;
  view->OnCloseRequested.Add(*this, [this] { OnCloseRequested(); });
  view->OnUpgradeRecipeRequested.Add<&KitchenRecipeUpgradeController::Upgrade>(*this);
  view->SetUp(_recipesToUpgrade);
}

void KitchenRecipeUpgradeController::Upgrade() {
  auto& recipeManager = _container.Get<KitchenRecipeManager>();
  GameCurrencies& currencies = _container.Get<GameServerData>().Currencies;
  // One price covers the whole set: with three chains and a first next tier at 200, the player
  // pays 200, not 600. The set must not be empty, and its first chain needs a next tier.
  const int32_t price = recipeManager.GetNextRecipeInChain(_recipesToUpgrade.front()->Chain)->Price;
  if (currencies.SoftCurrency() < price) return _popupGate.OfferCoins(_container.Get<IPopupController>(), *this);
  currencies.IncrementSC(-price);
  for (const Recipe* recipe : _recipesToUpgrade) recipeManager.UpgradeChain(recipe->Chain);
  OnUpgradeCompleted(_recipesToUpgrade);
  // Must stay last, because the listener may destroy this controller.
  OnCloseRequested();
}
