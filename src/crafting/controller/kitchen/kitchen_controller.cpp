/*
 * Runs the kitchen window from the choice of a recipe to the collected dish. View events lead to
 * handlers that keep the choice in _recipe and _recipeElements and write it back to the view. Bake
 * turns that choice into a dish for the recipe manager's queue, whose events in turn redraw the
 * oven. The recipe book is a child controller that reports which recipe was picked and when tiers
 * were raised. _recipe is empty until the first pick, and showing or baking needs it set.
 */
#include "crafting/controller/kitchen/kitchen_controller.h"

#include <ranges>

#include "app/audio/ambience_manager.h"
#include "app/audio/i_audio_interface.h"
#include "app/state/game_server_data.h"
#include "content/texts/shown_number.h"
#include "crafting/controller/kitchen/kitchen_recipe_controller.h"
#include "crafting/controller/spots/kitchen_collection_controller.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "crafting/view/interfaces/i_kitchen_view.h"
#include "dogs/model/dog_item_manager.h"
#include "economy/model/inventory_manager.h"
#include "quests/model/interaction_ids.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "ui/i_popup_controller.h"
#include "ui/scenes/i_scene_loader.h"

namespace {
// These are also the property names stored in the dish; KitchenCollectionController reads them
// back as "flavor" and "color", so both places must change together.
constexpr std::string_view FlavourKey = "flavor", ColorKey = "color";
}

KitchenController::KitchenController(Container& container)
    : StationController(container, container.Get<KitchenRecipeManager>(),
                        {.UpgradeDialog = "KITCHEN_OVEN_UPGRADED",
                         .MaxedDialog = "KITCHEN_OVEN_MAXED",
                         .UpgradePurpose = "Upgrade Oven Queue Size",
                         .HurryInteraction = InteractionIDs::KITCHEN_HURRY}),
      _sceneLoader(container.Get<ISceneLoader>()),
      _recipeManager(container.Get<KitchenRecipeManager>()),
      _inventory(container.Get<InventoryManager>()) {}

void KitchenController::SetupViews() {
  _sceneLoader.LoadUIAsync<IKitchenView>(UIScene::KitchenUI, "KitchenUI",
                                         {*this, [this](Handle<IKitchenView> view) { OnViewLoaded(view); }}, true);
}

void KitchenController::CleanupViews() {
  // The exchange empties _kitchenView before the unloading starts, so a later ShowQueue or
  // tutorial call finds no view and leaves it alone.
  _sceneLoader.UnloadUIAsync(UIScene::KitchenUI, std::exchange(_kitchenView, {}));
}

void KitchenController::OnViewLoaded(Handle<IKitchenView> view) {
  if (!view) return;
  _kitchenView = view;
  view->OnCloseRequested.Add(*this, [this] { OnCloseRequested(); });
  view->OnGuidanceRequested.Add(*this, [this] { _container.Get<GuidanceController>().ShowGuidance("WINDOW_KITCHEN"); });
  view->OnShowRecipesRequested.Add<&KitchenController::ShowRecipeBook>(*this);
  view->OnFlavourListRequested.Add(*this, [this] { Report(InteractionIDs::KITCHEN_SELECT_FLAVOURS); });
  view->OnColorListRequested.Add(*this, [this] { Report(InteractionIDs::KITCHEN_SELECT_COLORS); });
  view->OnFlavourRequested.Add(*this, [this](const std::string& id) {
    ChooseProperty(FlavourKey, id, InteractionIDs::KITCHEN_SELECT_FLAVOUR_ID(id));
  });
  view->OnColorRequested.Add(*this, [this](const std::string& id) {
    ChooseProperty(ColorKey, id, InteractionIDs::KITCHEN_SELECT_COLOR_ID(id));
  });
  view->OnBakeRecipeRequested.Add<&KitchenController::Bake>(*this);
  view->OnOvenOn.Add<&KitchenController::SetAmbience>(*this);
  view->OnOvenShowQueue.Add(*this, [this] { _kitchenView->ShowOvenQueue(); });
  view->OnOvenItemHurryRequested.Add(*this, [this] { OfferHurry(); });
  view->OnUpgradeOvenQueueSize.Add(*this, [this] { OfferQueueUpgrade(); });

  // After the view, which shows a finished dish before it is taken away here.
  _recipeManager.OnItemFinished.Add<&KitchenController::HandleOnItemFinished>(*this);
  _recipeManager.OnItemAdded.Add<&KitchenController::ShowQueue>(*this);
  // Both write to _kitchenView, so it has to be stored by now. The queue is drawn once here
  // because the events above only tell of later changes.
  ShowQueueUpgradeCost();
  ShowQueue();
  OnLoadingComplete();
}

// --- choosing

void KitchenController::ShowRecipeBook() {
  // Opening the book again builds a new child, so the one before it is destroyed first.
  if (_recipeController) _recipeController->Destroy();
  _recipeController = _container.Make<KitchenRecipeController>();
  InitialiseChildController(*_recipeController);
  _recipeController->RegisterView(_kitchenView->GetKitchenRecipeView());
  _recipeController->OnMakeRecipeRequested.Add<&KitchenController::SelectRecipe>(*this);
  _recipeController->OnRecipesUpgraded.Add(*this, [this] {
    // Without a selected recipe, or without a current one in its chain, the panel stays as it is.
    const auto current = _recipe ? _recipeManager.GetCurrentRecipeInChain(_recipe->Chain) : nullptr;
    if (!current) return;
    _recipe = current;  // or the panel would go on baking the tier that has just been paid off
    ShowKitchenCraftingRecipe();
  });
  // This resets the view alone; _recipeElements keeps the choice, which is why it is displayed
  // again below.
  _kitchenView->ResetSelections();
  for (const std::string& key : _recipeElements.Keys()) DisplayProperty(key);  // they are still baked in
  Report(InteractionIDs::KITCHEN_OPEN);
}

void KitchenController::SelectRecipe(const Recipe& recipe) {
  // Takes the recipe's address, so the recipe has to outlive its selection.
  _recipe = &recipe;
  // Flavour and colour do not carry over to another recipe. They are cleared before
  // ShowKitchenCraftingRecipe, which reads them.
  _recipeElements.Clear();
  _kitchenView->ResetSelections();
  ShowKitchenCraftingRecipe();
  Report(InteractionIDs::KITCHEN_SELECT_RECIPE);
}

// An item in stock is selected and reported at once. Otherwise a popup offers it, and only the
// first of its two endings selects it, without a report. While another popup holds the gate, the
// tap does nothing.
void KitchenController::ChooseProperty(std::string_view key, const std::string& itemID,
                                       const std::string& interactionID) {
  if (_inventory.GetItemCount(itemID) > 0) {
    SelectProperty(key, itemID);
    Report(interactionID);
  } else if (_popupGate.Enter()) {
    // The key is captured as a view, not a copy, so it must refer to text that outlives the popup,
    // as the two constants do.
    const auto select = [this, key, itemID] { SelectProperty(key, itemID); };
    _popupController.ShowBuyItem(ParentSystem::Kitchen, itemID, _popupGate.Leave(*this, select),
                                 _popupGate.Leave(*this));
  }
}

void KitchenController::SelectProperty(std::string_view key, const std::string& itemID) {
  _recipeElements.Set(key, itemID);
  DisplayProperty(key);
  ShowKitchenCraftingRecipe();
}

void KitchenController::DisplayProperty(std::string_view key) {
  const std::string itemID = Selected(key);
  if (itemID.empty()) return;
  // Whatever is not the flavour counts as the colour, so a third property would need a branch of
  // its own.
  if (key == FlavourKey)
    _kitchenView->DisplayFlavour(itemID);
  else
    _kitchenView->DisplayColor(itemID);
}

// Gives an empty text when nothing is chosen, which callers pass on as "no flavour" or "no
// colour".
std::string KitchenController::Selected(std::string_view key) const {
  const auto itemID = _recipeElements.TryGetValue(key);
  return itemID ? *itemID : "";
}

void KitchenController::ShowKitchenCraftingRecipe() {
  _kitchenView->ShowCrafting(*_recipe, Selected(FlavourKey), Selected(ColorKey));
}

void KitchenController::RefreshRecipe() {
  // Needs an open recipe book as well as a selected recipe.
  _recipeController->Refresh(_recipe->ID);
  ShowKitchenCraftingRecipe();
}

// --- baking

void KitchenController::Bake() {
  // With materials missing, nothing is queued or used up. The popup's first ending redraws the
  // recipe, as the stock may have changed by then.
  if (!_recipeManager.HasMaterials(*_recipe)) {
    _audioInterface.PlayOneShot("event:/SFX/UI/CraftFail");
    if (_popupGate.Enter())
      _popupController.ShowMissingItems(ParentSystem::Kitchen, *_recipe,
                                        _popupGate.Leave(*this, [this] { RefreshRecipe(); }), _popupGate.Leave(*this));
    return;
  }
  // The order matters: MakeDish looks at the stock before anything is taken, and the ingredients
  // go only once the queue has accepted the dish. A full queue therefore costs the player nothing.
  if (const InventoryItem dish = MakeDish(); _recipeManager.AddQueuedItem(dish)) {
    _audioInterface.PlayOneShot("event:/SFX/UI/CraftSuccessKitchen");
    UseIngredients(dish);
    ReportBake();
  } else {
    ShowNotice("KITCHEN_QUEUE_FULL");
  }
  _gameServerData.SaveState(false);
}

// A flavour or colour that has run out is left off.
InventoryItem KitchenController::MakeDish() const {
  InventoryItem dish(_recipe->ID, _recipe->OutcomeCount);
  for (const std::string& key : _recipeElements.Keys())
    if (_inventory.GetItemCount(Selected(key)) > 0) dish.SetProperty(key, Selected(key));
  return dish;
}

void KitchenController::UseIngredients(const InventoryItem& dish) {
  _recipeManager.RemoveMaterials(*_recipe);
  // Goes by the dish's properties, not by the selection, so one that was left off is not charged.
  // Each costs one unit per bake, whatever OutcomeCount is: a batch of 4 uses one flavour.
  for (const std::string& itemID : dish.Properties().Values()) _inventory.AddItem(itemID, -1);
  // The stock has just fallen, so the book and the panel are drawn again. The selection itself
  // stays, ready for the next bake.
  RefreshRecipe();
  DisplayProperty(ColorKey);
  DisplayProperty(FlavourKey);
}

// Quests know every tier of a treat by its first; a higher one is also reported as itself.
void KitchenController::ReportBake() const {
  // Each food is reported twice, first with its flavour and colour and then plain, so a quest can
  // ask for either.
  const auto reportFood = [this, flavour = Selected(FlavourKey), color = Selected(ColorKey)](const std::string& food) {
    Report(InteractionIDs::KITCHEN_BAKE_START_TREATID(InteractionIDs::FOOD_UNIQUE_ID(food, flavour, color)));
    Report(InteractionIDs::KITCHEN_BAKE_START_TREATID(food));
  };
  const std::string& outcome = _recipe->Outcome;
  const std::string food = _recipeManager.GetChainOutcomeForItem(outcome);
  Report(InteractionIDs::KITCHEN_BAKE_START_ANY);
  reportFood(food);
  if (const auto item = _container.Get<DogItemManager>().GetItem(outcome))
    Report(InteractionIDs::KITCHEN_BAKE_START_RARITY(item->Rarity));
  // With a known item, a higher tier makes six reports: one for any bake, two for the first tier's
  // food, one for the rarity and two for its own food. A first-tier treat makes four.
  if (food != outcome) reportFood(outcome);
}

// --- the oven

void KitchenController::ShowQueue() {
  // Stands before the view check, so it also runs while there is no window.
  const std::vector<Place> places = TakeStock();
  if (!_kitchenView) return;
  _kitchenView->ResetOvenStubs();
  // The first place is the oven and the rest are the queue, so TakeStock has to return at least
  // one. An empty oven gets no stub, while queue places are passed on even when empty.
  if (places[0].Recipe) _kitchenView->SetUpOvenStub(places[0].Stack, *places[0].Recipe);
  for (const Place& place : places | std::views::drop(1)) _kitchenView->SetUpQueueStub(place.Stack, place.Recipe);
  _kitchenView->ShowOvenQueue();
}

void KitchenController::HandleOnItemFinished() {
  // Collecting comes before the redraw, so the stubs show only what is still baking or waiting.
  _container.Get<KitchenCollectionController>().CollectItems(_recipeManager.GetCompletedItems(true));
  ShowQueue();
}

void KitchenController::ShowQueueUpgradeCost() {
  _kitchenView->UpdateUpgradeQueueCost(ShownNumber(_recipeManager.GetQueueUpgradeCost()));
}

void KitchenController::ShowHurryPopup(DateTime end, Callback<DateTime> onVideo, Callback<> onInstant) {
  _popupController.ShowSpeedupConfirm(_recipeManager.GetCurrentOutcomeItem(), end, onVideo, onInstant);
}

void KitchenController::SetAmbience(bool isWorking) {
  // KitchenCollectionController sets the same value from its own oven event, so both have to keep
  // to 1 and 0.
  _container.Get<AmbienceManager>().SetKitchenPercentage(isWorking ? 1 : 0);
}

// --- for tutorials

void KitchenController::ScrollToRecipe(const std::string& chainID) {
  // The book exists only after its first opening; until then the call is dropped.
  if (_recipeController) _recipeController->ScrollTo(chainID);
}

void KitchenController::EnableBakeButton(bool isEnabled) {
  if (_kitchenView) _kitchenView->EnableBakeButton(isEnabled);
}

void KitchenController::EnablePropertyButtons(bool flavourButton, bool colorButton) {
  if (_kitchenView) _kitchenView->EnablePropertyButtons(flavourButton, colorButton);
}

bool KitchenController::EnablePropertyGuidanceTarget(const std::string& itemID, bool isEnabled) {
  return _kitchenView && _kitchenView->EnablePropertyGuidanceTarget(itemID, isEnabled);
}

std::string KitchenController::GetSelectedFoodOutcomeID() const {
  // Built from the chain instead of the outcome, so it stays the same when the recipe moves up a
  // tier.
  return InteractionIDs::FOOD_UNIQUE_ID(_recipe ? _recipe->Chain : "", Selected(FlavourKey), Selected(ColorKey));
}
