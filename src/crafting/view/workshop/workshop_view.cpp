/*
 * Runs the workshop's window: the recipe tabs, the panel of the chosen recipe and the bench with
 * its queue. Taps and tab clicks become events, and the public methods fill the window. On the
 * bench, ResetWorkshopStubs has to come before SetUpCraftingStub, because it creates the slot that
 * the latter fills. That slot's events are passed on as the window's own.
 */
#include "crafting/view/workshop/workshop_view.h"

#include "app/state/game_server_data.h"
#include "content/texts/shown_number.h"
#include "crafting/model/workshop_recipe_manager.h"
#include "crafting/view/done/in_panel_done_view.h"
#include "crafting/view/workshop/workshop_crafting_view.h"
#include "crafting/view/workshop/workshop_recipe_view.h"
#include "engine/scene/drawing/alpha_group.h"
#include "engine/scene/drawing/label.h"
#include "ui/elements/localised_text.h"
#include "ui/slots/item_slot.h"
#include "ui/widgets/tab_view.h"

namespace {

// A type's position is its tab number, so the order here must match the tabs: Sofa is 0 and Carpet
// is 2.
constexpr std::string_view TabTypes[] = {"Sofa", "Bed", "Carpet", "Special", "WallpaperWall", "WallpaperFloor"};
const std::string BenchContent = "WorkingTab/Content";

}  // namespace

RecipeManager& WorkshopView::Machine() const { return GetContainer().Get<WorkshopRecipeManager>(); }

void WorkshopView::OnCreate() {
  // The base has to run too, since it connects the close button and listens for finished items.
  StationView::OnCreate();
  _toyDeskButton = Owner().Find("ToyDeskButton");
  OnTap(*_toyDeskButton->Get<IButtonView>(), [this] { OnToyDeskRequested(); });
  OnTap(*_craftButton, [this] { OnCraftRecipeRequested(); });
  RaiseOnTap("QueuePop/UpgradeQueueButton", OnUpgradeWorkshopQueueSize);
  RaiseOnTap("WorkingTab/BenchButton", OnBenchShowQueue);
  RaiseOnTap("GuidanceButton", OnGuidanceRequested);
  for (const std::string& type : GetContainer().Get<GameServerData>().RecipeData.NewWorkshopRecipeTypeList)
    SetNotification(type, true);
}

void WorkshopView::OnStart() {
  ShowRecipes();
  // The window opens without a chosen recipe; ShowCrafting later swaps these two objects.
  _selectRecipe->SetActive(true);
  _craftingPanel->SetActive(false);
}

// The way to the toy desk stands beside the panel, and comes and goes with it.
void WorkshopView::OnLateUpdate() {
  _toyDeskButton->Get<AlphaGroup>()->Alpha = _animationPanel->Owner().Get<AlphaGroup>()->Alpha;
}

// --- the book

IWorkshopRecipeView& WorkshopView::GetWorkshopRecipeView() {
  Object& page = Part("Book/Content");
  // The old list goes first, so that the page holds one list at a time.
  page.DestroyChildren();
  return GetContainer().Get<WorkshopRecipeView::Factory>().Create(page);
}

void WorkshopView::RegisterTabClickEvent() {
  for (int32_t tab = 0; tab < std::ssize(TabTypes); ++tab) {
    const auto select = [this, type = std::string(TabTypes[tab])] {
      // During this event _crtType still holds the previous type.
      OnSortTypeRequested(type);
      _crtType = type;
    };
    _tabPanel->RegisterTabClickEvent(tab, {*this, select});
  }
  // The first tab is selected once the handlers are in place, and _crtType is then set to
  // FirstType whatever the selection did.
  _tabPanel->SelectedViewOf(0);
  _crtType = FirstType;
}

void WorkshopView::SetNotification(const std::string& type, bool active) {
  const auto tab = std::ranges::find(TabTypes, type);
  // A type without a tab is ignored. For Bed the offset is 1, which gives Book/Tab/Tab1/BadgeIcon.
  if (tab != std::end(TabTypes)) Part(Format("Book/Tab/Tab{0}/BadgeIcon", {tab - TabTypes})).SetActive(active);
}

// --- the crafting panel

void WorkshopView::ShowCrafting(const Recipe& recipe) {
  _craftingPanel->SetActive(true);
  _selectRecipe->SetActive(false);
  _recipeName->SetKeyAndUpdate(recipe.GetNameID());
  _recipeImageBorder->Tint = Machine().HasMaterials(recipe) ? HasItemColor : RequireItemColor;
  _craftButtonText->SetText(ShownNumber(recipe.CraftPrice));
  _recipeImage->SetItemInformation(recipe.Outcome, RewardTypes::Furniture);
}

// --- the bench

void WorkshopView::ResetWorkshopStubs() {
  // This destroys the old slot as well, so CreateCraftingStub must follow to point _craftingStub
  // at a new one.
  Part(BenchContent).DestroyChildren();
  ClearQueue();
  CreateCraftingStub();
}

void WorkshopView::CreateCraftingStub() {
  // The last argument is the message key that the slot shows while it is empty.
  _craftingStub = &GetContainer().Get<WorkshopCraftingView::Factory>().Create(Part(BenchContent),
                                                                              "Use a recipe to put it in the oven");
}

// Handlers are added on each call, so this expects a slot fresh from CreateCraftingStub.
void WorkshopView::SetUpCraftingStub(const InventoryItem&, const Recipe& recipe) {
  // This listener has to be added before SetItemData, which raises the event with true at once;
  // added later, it would miss the start.
  _craftingStub->OnWorkshopOn.Add(*this, [this](bool isOn) { OnWorkshopOn(isOn); });
  _craftingStub->SetItemData(recipe);
  _craftingStub->OnCraftingItemFinishedRequested.Add(*this, [this] { OnOvenItemFinishedRequested(); });
  _craftingStub->OnCraftingItemHurryRequested.Add(*this, [this] { OnOvenItemHurryRequested(); });
}

// The slot is filled here, and the returned value picks the clip that the done panel plays with
// it.
int32_t WorkshopView::DrawFinished(ItemSlot& slot, const InventoryItem& item) const {
  slot.SetItemInformation(item.ID, RewardTypes::Furniture, item.Quantity, {}, true);
  return InPanelDoneView::Furniture;
}
