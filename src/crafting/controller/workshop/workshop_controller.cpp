/*
 * Drives the workshop's window from loading to closing. The book reports a chosen plan to
 * SelectRecipe, which keeps it in _recipe; Craft then checks materials and coins, queues the piece
 * and takes the payment. The recipe manager's events lead back to ShowQueue, which draws the bench
 * anew, and a finished piece is paid out through WorkshopCollectionController. The base class
 * decides about hurrying and upgrades, and calls back here for what is shown or heard.
 */
#include "crafting/controller/workshop/workshop_controller.h"

#include <ranges>

#include "app/audio/ambience_manager.h"
#include "app/audio/i_audio_interface.h"
#include "app/state/game_server_data.h"
#include "content/texts/shown_number.h"
#include "crafting/controller/spots/workshop_collection_controller.h"
#include "crafting/controller/workshop/workshop_recipe_controller.h"
#include "crafting/model/workshop_recipe_manager.h"
#include "crafting/view/interfaces/i_workshop_view.h"
#include "quests/model/interaction_ids.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "ui/hud/input_controller.h"
#include "ui/i_popup_controller.h"
#include "ui/scenes/i_scene_loader.h"

// The base class gets the same manager as a plain RecipeManager; _recipeManager keeps its own type
// for what only the workshop needs.
WorkshopController::WorkshopController(Container& container)
    : StationController(container, container.Get<WorkshopRecipeManager>(),
                        {.UpgradeDialog = "WORKSHOP_UPGRADED",
                         .MaxedDialog = "WORKSHOP_MAXED",
                         .UpgradePurpose = "Workshop Upgrade",
                         .HurryInteraction = InteractionIDs::WORKSHOP_CRAFT_HURRY}),
      _recipeManager(container.Get<WorkshopRecipeManager>()) {}

void WorkshopController::SetupViews() {
  _container.Get<ISceneLoader>().LoadUIAsync<IWorkshopView>(
      UIScene::WorkshopUI, "WorkshopUI", {*this, [this](Handle<IWorkshopView> view) { OnViewLoaded(view); }}, true);
}

void WorkshopController::CleanupViews() {
  // From here on _workshopView is empty, which is what ShowQueue, MarkAsSeen and Craft test to
  // learn that the window has gone.
  _container.Get<ISceneLoader>().UnloadUIAsync(UIScene::WorkshopUI, std::exchange(_workshopView, {}));
}

void WorkshopController::OnViewLoaded(Handle<IWorkshopView> view) {
  if (!view) return;
  _workshopView = view;
  view->OnCloseRequested.Add(*this, [this] { OnCloseRequested(); });
  view->OnUpgradeWorkshopQueueSize.Add(*this, [this] { OfferQueueUpgrade(); });
  view->OnOvenItemHurryRequested.Add(*this, [this] { OfferHurry(); });
  view->OnShowRecipesRequested.Add<&WorkshopController::ShowRecipeBook>(*this);
  view->OnBenchShowQueue.Add(*this, [this] { _workshopView->ShowBenchQueue(); });
  view->OnWorkshopOn.Add<&WorkshopController::SetAmbience>(*this);
  view->OnCraftRecipeRequested.Add<&WorkshopController::Craft>(*this);
  view->OnToyDeskRequested.Add<&WorkshopController::GoToToyDesk>(*this);
  view->OnSortTypeRequested.Add<&WorkshopController::ShowType>(*this);
  view->OnGuidanceRequested.Add(*this,
                                [this] { _container.Get<GuidanceController>().ShowGuidance("WINDOW_WORKSHOP"); });
  view->RegisterTabClickEvent();
  // This uses _workshopView without a check, so it has to come after the view is stored.
  ShowQueueUpgradeCost();
  Report(InteractionIDs::BUTTON_TAP_ID(ButtonIDs::WORKSHOP));

  // After the view, which shows a finished piece before it is taken away here.
  _recipeManager.OnItemFinished.Add<&WorkshopController::HandleOnItemFinished>(*this);
  _recipeManager.OnItemAdded.Add<&WorkshopController::ShowQueue>(*this);
  ShowQueue();
  OnLoadingComplete();
  // The book opens on this type by itself, without a tap on its tab, so ShowType has not marked
  // it.
  MarkAsSeen(IWorkshopView::FirstType);
}

// In this order: the router closes nothing while the desk is loading.
void WorkshopController::GoToToyDesk() {
  auto& router = _container.Get<InputController>();
  OnCloseRequested();
  router.TriggerButton(ButtonIDs::TOYDESK);
}

// --- choosing

void WorkshopController::ShowRecipeBook() {
  // Each showing makes a new book, so the former one is destroyed first.
  if (_recipeController) _recipeController->Destroy();
  _recipeController = _container.Make<WorkshopRecipeController>();
  InitialiseChildController(*_recipeController);
  _recipeController->RegisterView(_workshopView->GetWorkshopRecipeView());
  _recipeController->OnMakeRecipeRequested.Add<&WorkshopController::SelectRecipe>(*this);
}

// The list belongs to the book, so ShowRecipeBook must have run before a type can be shown.
void WorkshopController::ShowType(const std::string& type) {
  MarkAsSeen(type);
  _recipeController->CreateRecipeListItems(type);
}

void WorkshopController::MarkAsSeen(const std::string& type) {
  // The erase count tells whether the type was still listed as new; if not, the view is left
  // alone.
  if (_workshopView && std::erase(_gameServerData.RecipeData.NewWorkshopRecipeTypeList, type) > 0)
    _workshopView->SetNotification(type, false);
}

// Craft, OfferMaterials and RefreshRecipes read _recipe without a check, so a plan must be chosen
// before any of them runs.
void WorkshopController::SelectRecipe(const Recipe& recipe) {
  _recipe = &recipe;
  _workshopView->ShowCrafting(recipe);
  Report(InteractionIDs::WORKSHOP_SELECT_RECIPE);
}

void WorkshopController::RefreshRecipes() {
  _recipeController->RefreshAllRecipes();
  _workshopView->ShowCrafting(*_recipe);
}

// --- building

void WorkshopController::Craft() {
  const Recipe& recipe = *_recipe;
  // Materials come before coins, so a player who lacks both is told only about the materials.
  if (!_recipeManager.HasMaterials(recipe)) return OfferMaterials();
  // A balance equal to the price is enough: 50 coins buy a piece for 50, while 49 lead to the coin
  // offer.
  if (_gameServerData.Currencies.SoftCurrency() < recipe.CraftPrice) return OfferCoins();

  _audioInterface.PlayOneShot("event:/SFX/UI/CraftSuccessWorkshop");
  // Materials and coins are taken only once the queue has accepted the piece, so a full bench
  // costs the player nothing.
  if (_recipeManager.AddQueuedItem({recipe.ID, 1})) {
    Report(InteractionIDs::WORKSHOP_CRAFT_START_ID(recipe.ID));
    Report(InteractionIDs::WORKSHOP_CRAFT_START_ANY);
    _recipeManager.RemoveMaterials(recipe);
    _gameServerData.Currencies.IncrementSC(-recipe.CraftPrice);
  } else {
    ShowNotice("WORKSHOP_QUEUE_FULL");
  }
  if (_workshopView) RefreshRecipes();  // who hears the reports may have closed the window
  _gameServerData.SaveState(false);
}

void WorkshopController::OfferMaterials() {
  _audioInterface.PlayOneShot("event:/SFX/UI/CraftFail");
  if (!_popupGate.Enter()) return;
  // Both ways out free the gate, but only the first redraws the recipes.
  _popupController.ShowMissingItems(ParentSystem::Workshop, *_recipe,
                                    _popupGate.Leave(*this, [this] { RefreshRecipes(); }), _popupGate.Leave(*this));
}

void WorkshopController::OfferCoins() {
  _audioInterface.PlayOneShot("event:/SFX/UI/CraftFail");
  _popupGate.OfferCoins(_popupController, *this);
}

void WorkshopController::HandleOnItemFinished() {
  _container.Get<WorkshopCollectionController>().CollectItems(_recipeManager.GetCompletedItems(true));
  ShowQueue();
}

// --- the bench

void WorkshopController::ShowQueue() {
  // Stock is taken before the stubs are reset because asking may finish a piece and run this
  // method again from within. The reset below then clears what that inner run has drawn.
  const std::vector<Place> places = TakeStock();
  if (!_workshopView) return;
  _workshopView->ResetWorkshopStubs();
  // The first place is drawn only when something is being made, while the others are drawn even
  // when free. One recipe in a queue of three gives a crafting stub and two empty queue stubs.
  if (places[0].Recipe) _workshopView->SetUpCraftingStub(places[0].Stack, *places[0].Recipe);
  for (const Place& place : places | std::views::drop(1)) _workshopView->SetUpQueueStub(place.Stack, place.Recipe);
  _workshopView->ShowBenchQueue();
}

void WorkshopController::ShowQueueUpgradeCost() {
  _workshopView->UpdateUpgradeQueueCost(ShownNumber(_recipeManager.GetQueueUpgradeCost()));
}

void WorkshopController::ShowHurryPopup(DateTime end, Callback<DateTime> onVideo, Callback<> onInstant) {
  const InventoryItem piece = _recipeManager.GetCurrentOutcomeItem();
  _popupController.ShowSpeedupConfirm(RewardBundleItem(piece.ID, piece.Quantity, RewardTypes::Furniture), end, onVideo,
                                      onInstant);
}

// Serves both the view's own signal and the base class when it hurries a piece.
void WorkshopController::SetAmbience(bool isWorking) {
  _container.Get<AmbienceManager>().SetWorkshopPercentage(isWorking ? 1 : 0);
}
