/*
 * Runs the kitchen's window, turning taps into the events of IKitchenView and drawing what the
 * listeners ask for in reply. Initialise fetches the managers, OnCreate wires the buttons, and
 * OnStart asks for the recipes and sets the panel's first state. Flavours and colours share one
 * set of methods, which take a Property naming the slot, menu and events to use. A choice goes
 * from OpenMenu through FillMenu to an event, and is drawn once a listener calls DisplayFlavour or
 * DisplayColor. The oven is rebuilt by ResetOvenStubs before SetUpOvenStub fills it.
 */
#include "crafting/view/kitchen/kitchen_view.h"

#include "crafting/model/kitchen_recipe_manager.h"
#include "crafting/view/done/in_panel_done_view.h"
#include "crafting/view/kitchen/kitchen_recipe_view.h"
#include "crafting/view/kitchen/oven_stub.h"
#include "crafting/view/parts/recipe_ingredient_stub.h"
#include "dogs/model/dog_item_manager.h"
#include "economy/model/inventory_manager.h"
#include "engine/scene/drawing/image.h"
#include "quests/model/unlock_manager.h"
#include "ui/elements/localised_text.h"
#include "ui/slots/item_slot.h"

namespace {

const std::string RecipesButton = "Book/RecipesButton", OvenContent = "OvenTab/Content";

}  // namespace

void KitchenView::Initialise(Container& container) {
  _recipeManager = &container.Get<KitchenRecipeManager>();
  _inventory = &container.Get<InventoryManager>();
}

void KitchenView::OnCreate() {
  StationView::OnCreate();
  RaiseOnTap(RecipesButton, OnShowRecipesRequested);
  RaiseOnTap("QueuePop/UpgradeQueueButton", OnUpgradeOvenQueueSize);
  RaiseOnTap("OvenButton", OnOvenShowQueue);
  RaiseOnTap("GuidanceButton", OnGuidanceRequested);
  OnTap(*_bakeButton, [this] { OnBakeRecipeRequested(); });
  OnTap(*_menuBackground, [this] { CloseFlavourMenus(); });
  WireProperty(Flavours());
  WireProperty(Colors());
}

// Lets StationView work with the kitchen's recipes; usable only after Initialise.
RecipeManager& KitchenView::Machine() const { return *_recipeManager; }

void KitchenView::OnStart() {
  ShowRecipes();
  _selectRecipe->SetActive(true);
  _craftingPanel->SetActive(false);
  for (const Property& property : {Flavours(), Colors()}) {
    // Only a locked property is hidden here; an unlocked one keeps the state it has.
    if (GetContainer().Get<UnlockManager>().IsUnlocked(property.UnlockID, false)) continue;
    property.BlankButton.SetVisible(false);
    property.Slot.Owner().SetActive(false);
  }
}

// --- the book

IKitchenRecipeView& KitchenView::GetKitchenRecipeView() {
  // The old page is destroyed first, so a reference got from an earlier call is no longer valid.
  if (_recipeView) _recipeView->DestroySelf();
  _recipeView = &GetContainer().Get<KitchenRecipeView::Factory>().Create(Part("Book/Content"));
  return *_recipeView;
}

IButtonView& KitchenView::GetRecipesButtonView() const { return *Part(RecipesButton).Get<IButtonView>(); }

// --- the crafting panel

KitchenView::Property KitchenView::Flavours() {
  return {"flavor",
          FLAVOUR_UNLOCK_ID,
          DogItemTypes::Flavor,
          *_flavour,
          *_blankFlavorButton,
          *_flavourMenuExit,
          *_flavorBorder,
          *_flavorConnetLine,
          *_flavourMenu,
          *_flavourMenuContent,
          OnFlavourListRequested,
          OnFlavourRequested};
}

KitchenView::Property KitchenView::Colors() {
  return {"color",
          COLOUR_UNLOCK_ID,
          DogItemTypes::Color,
          *_color,
          *_blankColorButton,
          *_colorMenuExit,
          *_colorBorder,
          *_colorConnetLine,
          *_colorMenu,
          *_colorMenuContent,
          OnColorListRequested,
          OnColorRequested};
}

void KitchenView::WireProperty(const Property& property) {
  // The copied property still refers to parts of this window and to its events, so the closure is
  // valid only as long as those are.
  const auto open = [this, property] { OpenMenu(property); };
  OnTap(property.BlankButton, open);
  OnTap(*property.Slot.Owner().GetInChildren<IButtonView>(), open);
  OnTap(property.MenuExit, [this] { CloseFlavourMenus(); });
}

void KitchenView::ShowCrafting(const Recipe& recipe, const std::string& flavor, const std::string& color) {
  _craftingPanel->SetActive(true);
  _selectRecipe->SetActive(false);
  _recipeName->SetKeyAndUpdate(recipe.GetNameID());
  _recipeImageBorder->Tint = _recipeManager->HasMaterials(recipe) ? HasItemColor : RequireItemColor;
  // A dish for the picture alone; it is not put into the inventory.
  InventoryItem dish(recipe.Outcome, 1);
  AddToDish(dish, Flavours(), flavor);
  AddToDish(dish, Colors(), color);
  _recipeImage->SetItemInformation(dish, {}, true);
}

void KitchenView::AddToDish(InventoryItem& dish, const Property& property, const std::string& itemID) const {
  // An ID that is empty, or of which the player has none, leaves the dish plain: the border turns
  // white and the line goes. An owned one is set on the dish, and border and line stay as they
  // were.
  if (!itemID.empty() && _inventory->GetItemCount(itemID) > 0) return dish.SetProperty(property.Key, itemID);
  property.Border.Tint = Color{1, 1, 1, 1};
  property.ConnectLine.SetActive(false);
}

void KitchenView::OpenMenu(const Property& property) {
  property.OnListRequested();
  // Closing also hides the background and this very menu, so both are shown only after it.
  CloseFlavourMenus();
  _menuBackground->SetVisible(true);
  FillMenu(property);
  property.Menu.SetActive(true);
}

// With all there are: one that the player lacks is offered for sale.
void KitchenView::FillMenu(const Property& property) {
  // Old entries go before the request, so EnablePropertyGuidanceTarget finds none until the items
  // arrive.
  _propertyStubs.clear();
  property.MenuContent.DestroyChildren();
  // Captures property by value, because the items may arrive after this method has returned.
  const auto fill = [this, property](const DogItemManager::Items& items) {
    for (const DogItem* item : items) {
      auto& stub = GetContainer().Get<RecipeIngredientStub::Factory>().Create(property.MenuContent, item->ID, 1);
      stub.OnIngredientRequested.Add(*this, [property](const std::string& id) { property.OnRequested(id); });
      _propertyStubs[item->ID] = &stub;
    }
  };
  GetContainer().Get<DogItemManager>().GetItemsOfTypeAsync(property.Type, {*this, fill});
}

void KitchenView::Display(const Property& property, const std::string& itemID) {
  // An item that the player lacks is still drawn in the slot, but with RequireItemColor on the
  // border and without the connecting line.
  const bool isOwned = _inventory->GetItemCount(itemID) > 0;
  property.Slot.Owner().SetActive(true);
  property.Slot.SetItemInformation(itemID, RewardTypes::Item, {}, true);
  property.Border.Tint = isOwned ? HasItemColor : RequireItemColor;
  property.ConnectLine.SetActive(isOwned);
  CloseFlavourMenus();
}

void KitchenView::CloseFlavourMenus() {
  _menuBackground->SetVisible(false);
  _flavourMenu->SetActive(false);
  _colorMenu->SetActive(false);
}

void KitchenView::ResetSelections() {
  _flavour->Owner().SetActive(false);
  _color->Owner().SetActive(false);
}

void KitchenView::EnablePropertyButtons(bool flavourButton, bool colorButton) {
  _blankFlavorButton->SetVisible(flavourButton);
  _blankColorButton->SetVisible(colorButton);
}

bool KitchenView::EnablePropertyGuidanceTarget(const std::string& itemID, bool isEnabled) {
  // False for an item that the menu does not hold, and also when the stub's own call gives false.
  const auto found = _propertyStubs.find(itemID);
  return found != _propertyStubs.end() && found->second->EnableGuidanceTarget(isEnabled);
}

// --- the oven

void KitchenView::ResetOvenStubs() {
  Part(OvenContent).DestroyChildren();
  ClearQueue();
  // SetUpOvenStub writes into this stub, so a reset has to come before the first dish.
  _inOvenStub = &GetContainer().Get<OvenStub::Factory>().Create(Part(OvenContent), "Empty");
}

void KitchenView::SetUpOvenStub(const InventoryItem& recipeItem, const Recipe& data) {
  // Added before SetItemData, so that a change of state raised while the dish is being set is
  // heard.
  _inOvenStub->OnOvenOn.Add(*this, [this](bool isOn) { OnOvenOn(isOn); });
  _inOvenStub->SetItemData(recipeItem, data);
  _inOvenStub->OnOvenItemFinishedRequested.Add(*this, [this] { OnOvenItemFinishedRequested(); });
  _inOvenStub->OnOvenItemHurryRequested.Add(*this, [this] { OnOvenItemHurryRequested(); });
}

// Draws the item as it is, without swapping its ID, and answers Treats whatever the item.
int32_t KitchenView::DrawFinished(ItemSlot& slot, const InventoryItem& item) const {
  slot.SetItemInformation(item, {}, true);
  return InPanelDoneView::Treats;
}
