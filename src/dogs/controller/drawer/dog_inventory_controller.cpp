/*
 * Runs the drawer that lists the player's food or toys and lets them be dragged out. Type and
 * category are the state that the list is built from; a change of either, or of the inventory,
 * leads through RefreshDisplay to CreateItems, which rebuilds it whole. Until the view has loaded,
 * changes are only remembered. The drawer moves out while an item is carried or a dog has the
 * focus, and back in afterwards.
 */
#include "dogs/controller/drawer/dog_inventory_controller.h"

#include <algorithm>

#include "app/audio/i_audio_interface.h"
#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "dogs/controller/life/dog_focus_controller.h"
#include "dogs/model/dog_item_manager.h"
#include "dogs/view/interfaces/i_dog_inventory_ui_view.h"
#include "economy/model/inventory_manager.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "ui/hud/input_controller.h"
#include "ui/scenes/i_scene_loader.h"

using enum DogItemTypes;

namespace {
constexpr float DragItemDistDifference = 100;  // pixels upwards; less only scrolls the list
}

DogInventoryController::DogInventoryController(Container& container, DogItemTypes type)
    : _sceneLoader(container.Get<ISceneLoader>()),
      _inventoryManager(container.Get<InventoryManager>()),
      _databaseManager(container.Get<DatabaseManager>()),
      _inputController(container.Get<InputController>()),
      _gameServerData(container.Get<GameServerData>()),
      _guidanceController(container.Get<GuidanceController>()),
      _dogFocusController(container.Get<DogFocusController>()),
      _audioInterface(container.Get<IAudioInterface>()),
      _dogItemManager(container.Get<DogItemManager>()),
      _currentType(type),
      _carrier(container, DragItemDistDifference) {}

// Opening

void DogInventoryController::SetupController() {
  // Listening starts before there is a view; RefreshDisplay passes over changes until it has come.
  _inventoryManager.OnInventoryModified.Add<&DogInventoryController::RefreshDisplay>(*this);
}

void DogInventoryController::SetupViews() {
  _sceneLoader.LoadUIAsync<IDogInventoryUIView>(
      UIScene::DogInventoryUI, "DogInventoryUI",
      {*this, [this](Handle<IDogInventoryUIView> view) { HandleViewLoaded(view); }}, false);
}

void DogInventoryController::HandleViewLoaded(Handle<IDogInventoryUIView> view) {
  _dogInventoryUIView = view;
  if (!view) return;
  view->OnCloseRequested.Add<&DogInventoryController::RequestClose>(*this);
  // The carrier does the dragging and reports only lift and release, on which the drawer makes
  // room and returns.
  _carrier.Attach(view);
  _carrier.OnLifted.Add(*this, [this] { _dogInventoryUIView->PlayMoveOut(); });
  _carrier.OnLetGo.Add(*this, [this] { _dogInventoryUIView->PlayMoveIn(); });
  view->OnSortTypeRequested.Add<&DogInventoryController::SetCategory>(*this);
  view->OnGuidanceRequested.Add(*this, [this] { _guidanceController.ShowGuidance(GuidanceID()); });
  view->OnGoShopRequested.Add(*this, [this] { _inputController.TriggerButton(ButtonIDs::SHOP, {"Toy", "", ""}); });
  view->OnGoKitchenRequested.Add(*this, [this] { _inputController.TriggerButton(ButtonIDs::KITCHEN); });
  _dogFocusController.OnFocusChanged.Add<&DogInventoryController::HandleFocusChanged>(*this);
  view->RegisterTabClickEvent();
  // Builds the first list, once the listeners are in place. A category set earlier is dropped, so
  // the drawer opens with all items of its type.
  SetCategory(nullptr);
}

void DogInventoryController::InitCategories() {
  const auto tell = [this](const std::vector<const DogItemCategory*>& categories) {
    // The answer comes later, when the drawer may have lost its view.
    if (_dogInventoryUIView) _dogInventoryUIView->SetCategories(categories);
  };
  // One query for each type, so the view is given categories twice, in whichever order the answers
  // come.
  for (const DogItemTypes type : {Food, Toy})
    _databaseManager.DogItemCategories.GetItemsWhereAsync(
        [type](const DogItemCategory& row) { return row.ItemType == type; }, {*this, tell});
}

std::string_view DogInventoryController::GuidanceID() const {
  // A type other than these two has no guidance text and gives an empty ID.
  return _currentType == Food ? "WINDOW_FOOD_INVENTORY" : _currentType == Toy ? "WINDOW_TOY_INVENTORY" : "";
}

void DogInventoryController::HandleFocusChanged(Handle<DogModel> to) {
  // A dog that gains the focus sends the drawer away; null means that none has it now.
  if (to)
    _dogInventoryUIView->PlayMoveOut();
  else
    _dogInventoryUIView->PlayMoveIn();
}

// The list

void DogInventoryController::SetType(DogItemTypes type) {
  _currentType = type;
  // The category was chosen among those of the old type, so it goes with it; this call also
  // redraws the list.
  SetCategory(nullptr);
  if (_dogInventoryUIView) _dogInventoryUIView->PlayMoveIn();
}

// Null stands for no filter: all items of the current type are listed.
void DogInventoryController::SetCategory(Maybe<const DogItemCategory> category) {
  _category = category;
  RefreshDisplay();
}

// A view that is still on its way will list what there is when it comes.
void DogInventoryController::RefreshDisplay() {
  if (_dogInventoryUIView) CreateItems();
}

void DogInventoryController::CreateItems() {
  // The old cards go first, as this runs again on each change and would otherwise add to them.
  _dogInventoryUIView->ClearItems();
  _dogInventoryUIView->SetTypeAndCategory(_currentType, _category);
  const std::vector<InventoryItem> stacks = ListedStacks();
  for (const InventoryItem& stack : stacks) _dogInventoryUIView->CreateItemView(stack);
  if (stacks.empty()) {
    ShowEmptyState();
  } else {
    _dogInventoryUIView->HideGoLinks();
    _audioInterface.PlayOneShot(_currentType == Toy ? "event:/SFX/UI/MenuOpenToy" : "event:/SFX/UI/MenuOpenFood");
  }
  // Raised after each rebuild, also of an empty list, so a listener can hear it more than once.
  OnLoadingComplete();
}

// The first stack of each item that has priority, then the others as they came.
std::vector<InventoryItem> DogInventoryController::ListedStacks() const {
  std::vector<InventoryManager::Entry> entries = _inventoryManager.GetItemsOfType(_currentType);
  // Marks where the unsorted rest begins; what lies before it has been put in place by priority.
  auto others = entries.begin();
  for (const std::string& id : _dogItemManager.GetPriorityDogItemIDs()) {
    const auto found = std::find_if(others, entries.end(), [&](const auto& entry) { return entry.Stack.ID == id; });
    // Moves the found entry to the front of the rest and shifts those it passes by one, keeping
    // their order. With A B C D and the priorities D, B, the first turn gives D A B C and the
    // second D B A C. An ID that isn't in stock changes nothing.
    if (found != entries.end()) std::rotate(others++, found, found + 1);
  }
  std::vector<InventoryItem> stacks;
  // Filtered after the sorting: used-up stacks are left out, and so are those of other categories
  // when one is chosen.
  for (const auto& [stack, row] : entries)
    if (stack.Quantity > 0 && (!_category || row->Category == _category->ID)) stacks.push_back(stack);
  return stacks;
}

// A new player isn't sent off to places that the tutorial hasn't shown yet.
void DogInventoryController::ShowEmptyState() {
  // This check comes before the type, so food and toys look alike until then. Afterwards food
  // links to kitchen and shop, anything else to the shop alone.
  if (!_gameServerData.TutorialData.IsShownRound())
    _dogInventoryUIView->ShowEmptyNoLinks();
  else if (_currentType == Food)
    _dogInventoryUIView->ShowGoKitchenAndShop();
  else
    _dogInventoryUIView->ShowGoShop();
}

// Closing

void DogInventoryController::DelayDestroy() {
  // Only starts the move-out; the view is unloaded in CleanupViews.
  if (_dogInventoryUIView) _dogInventoryUIView->PlayMoveOut();
}

void DogInventoryController::CleanupViews() {
  // Cancelled while the view's handle is still set, because the carrier is attached to that view
  // and its listeners here use the handle.
  _carrier.Cancel();
  _sceneLoader.UnloadUIAsync(UIScene::DogInventoryUI, std::exchange(_dogInventoryUIView, nullptr));
}
