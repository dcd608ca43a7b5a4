#include "dogs/controller/drawer/dog_inventory_controller.h"

#include <algorithm>

#include "app/audio/i_audio_interface.h"
#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "dogs/controller/life/dog_focus_controller.h"
#include "dogs/controller/life/dragged_item_manager.h"
#include "dogs/model/dog_item_manager.h"
#include "dogs/view/interfaces/i_dog_inventory_ui_view.h"
#include "economy/model/inventory_manager.h"
#include "engine/scene/touch/touch.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "ui/hud/input_controller.h"
#include "ui/scenes/i_scene_loader.h"
#include "world/controller/coordinate_calculator.h"
#include "world/view/interfaces/i_dragged_item_view_world.h"

using enum DogItemTypes;

namespace {
constexpr float DragItemDistDifference = 100;  // pixels upwards; less only scrolls the list
}

DogInventoryController::DogInventoryController(Container& container, DogItemTypes type)
    : _sceneLoader(container.Get<ISceneLoader>()),
      _inventoryManager(container.Get<InventoryManager>()),
      _databaseManager(container.Get<DatabaseManager>()),
      _coordinateCalculator(container.Get<CoordinateCalculator>()),
      _itemWorldViewFactory(container.Get<IDraggedItemViewWorldFactory>()),
      _draggedItemManager(container.Get<DraggedItemManager>()),
      _inputController(container.Get<InputController>()),
      _gameServerData(container.Get<GameServerData>()),
      _guidanceController(container.Get<GuidanceController>()),
      _dogFocusController(container.Get<DogFocusController>()),
      _audioInterface(container.Get<IAudioInterface>()),
      _dogItemManager(container.Get<DogItemManager>()),
      _currentType(type) {}

// Opening

void DogInventoryController::SetupController() {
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
  view->OnItemSelected.Add<&DogInventoryController::HandleOnItemSelected>(*this);
  view->OnItemDrag.Add<&DogInventoryController::HandleOnItemDrag>(*this);
  view->OnSortTypeRequested.Add<&DogInventoryController::SetCategory>(*this);
  view->OnGuidanceRequested.Add(*this, [this] { _guidanceController.ShowGuidance(GuidanceID()); });
  view->OnGoShopRequested.Add(*this, [this] { _inputController.TriggerButton(ButtonIDs::SHOP, {"Toy", "", ""}); });
  view->OnGoKitchenRequested.Add(*this, [this] { _inputController.TriggerButton(ButtonIDs::KITCHEN); });
  _dogFocusController.OnFocusChanged.Add<&DogInventoryController::HandleFocusChanged>(*this);
  view->RegisterTabClickEvent();
  SetCategory(nullptr);
}

void DogInventoryController::InitCategories() {
  const auto tell = [this](const std::vector<const DogItemCategory*>& categories) {
    if (_dogInventoryUIView) _dogInventoryUIView->SetCategories(categories);
  };
  for (const DogItemTypes type : {Food, Toy})
    _databaseManager.DogItemCategories.GetItemsWhereAsync(
        [type](const DogItemCategory& row) { return row.ItemType == type; }, {*this, tell});
}

std::string_view DogInventoryController::GuidanceID() const {
  return _currentType == Food ? "WINDOW_FOOD_INVENTORY" : _currentType == Toy ? "WINDOW_TOY_INVENTORY" : "";
}

void DogInventoryController::HandleFocusChanged(Handle<DogModel> to) {
  if (to)
    _dogInventoryUIView->PlayMoveOut();
  else
    _dogInventoryUIView->PlayMoveIn();
}

// The list

void DogInventoryController::SetType(DogItemTypes type) {
  _currentType = type;
  SetCategory(nullptr);
  if (_dogInventoryUIView) _dogInventoryUIView->PlayMoveIn();
}

void DogInventoryController::SetCategory(Maybe<const DogItemCategory> category) {
  _category = category;
  RefreshDisplay();
}

// A view that is still on its way will list what there is when it comes.
void DogInventoryController::RefreshDisplay() {
  if (_dogInventoryUIView) CreateItems();
}

void DogInventoryController::CreateItems() {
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
  OnLoadingComplete();
}

// The first stack of each item that has priority, then the others as they came.
std::vector<InventoryItem> DogInventoryController::ListedStacks() const {
  std::vector<InventoryManager::Entry> entries = _inventoryManager.GetItemsOfType(_currentType);
  auto others = entries.begin();
  for (const std::string& id : _dogItemManager.GetPriorityDogItemIDs()) {
    const auto found = std::find_if(others, entries.end(), [&](const auto& entry) { return entry.Stack.ID == id; });
    if (found != entries.end()) std::rotate(others++, found, found + 1);
  }
  std::vector<InventoryItem> stacks;
  for (const auto& [stack, row] : entries)
    if (stack.Quantity > 0 && (!_category || row->Category == _category->ID)) stacks.push_back(stack);
  return stacks;
}

// A new player isn't sent off to places that the tutorial hasn't shown yet.
void DogInventoryController::ShowEmptyState() {
  if (!_gameServerData.TutorialData.IsCompleted("COLLECT_DONATIONS"))
    _dogInventoryUIView->ShowEmptyNoLinks();
  else if (_currentType == Food)
    _dogInventoryUIView->ShowGoKitchenAndShop();
  else
    _dogInventoryUIView->ShowGoShop();
}

// From the drawer to a dog

void DogInventoryController::HandleOnItemSelected(const InventoryItem&, const Touch& touch) {
  if (touch.Finger > 0) return;
  _audioInterface.PlayOneShot("event:/SFX/UI/ItemSelected");
  _draggedItemStart = touch.Screen;
}

void DogInventoryController::HandleOnItemDrag(const InventoryItem& item, const Touch& touch) {
  if (touch.Finger > 0) return;
  if (_itemWorldView)
    CarryTo(touch.Screen);
  else if (touch.Screen.y - _draggedItemStart.y > DragItemDistDifference)
    Lift(item, touch.Screen);
}

void DogInventoryController::Lift(const InventoryItem& item, Vector2 screen) {
  _draggedItem = item;
  _itemWorldView = _itemWorldViewFactory.Create(item);
  _dogInventoryUIView->PlayMoveOut();
  _itemWorldView->OnItemReleased.Add<&DogInventoryController::HandleItemReleased>(*this);
  _itemWorldView->SetPosition(_coordinateCalculator.ScreenToWorldPosition(screen));
}

// The item's cell may have gone with a rebuild of the list, and the camera may move under a resting finger.
void DogInventoryController::UpdateController() {
  if (_itemWorldView) FollowFinger(Touches::All());
}

void DogInventoryController::FollowFinger(const std::vector<Touch>& touches) {
  if (const auto first = std::ranges::find(touches, 0, &Touch::Finger); first != touches.end()) CarryTo(first->Screen);
}

void DogInventoryController::CarryTo(Vector2 screen) {
  const Vector2 world = _coordinateCalculator.ScreenToWorldPosition(screen);
  _itemWorldView->SetPosition(world);
  if (std::exchange(_draggedItemPos, world) != world) _draggedItemManager.DragItem(_draggedItem, world);
}

// Whoever hears of a meal may close the drawer: the dogs come last.
void DogInventoryController::HandleItemReleased(const InventoryItem&) {
  FollowFinger(Touches::Lifted());
  const Vector2 world = _itemWorldView->Position();
  const bool isPutBack = _dogInventoryUIView->IsPointInInventoryDropZone(world);
  EndDrag();
  _dogInventoryUIView->PlayMoveIn();
  if (isPutBack) {
    _audioInterface.PlayOneShot("event:/SFX/UI/ItemTrashed");
    _draggedItemManager.CancelDrag();
  } else {
    _draggedItemManager.ReleaseItem(std::exchange(_draggedItem, {}), world);
  }
}

void DogInventoryController::EndDrag() {
  std::exchange(_itemWorldView, nullptr)->DestroySelf();
  _draggedItemPos.reset();
}

// Closing

void DogInventoryController::DelayDestroy() {
  if (_dogInventoryUIView) _dogInventoryUIView->PlayMoveOut();
}

void DogInventoryController::CleanupViews() {
  if (_itemWorldView) {
    EndDrag();
    _draggedItemManager.CancelDrag();
  }
  _sceneLoader.UnloadUIAsync(UIScene::DogInventoryUI, std::exchange(_dogInventoryUIView, nullptr));
}
