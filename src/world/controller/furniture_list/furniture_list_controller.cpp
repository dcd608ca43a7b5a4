/*
 * Fills the furniture window by category and passes its gestures on as events. Nothing is wired
 * until the window has loaded; from then on a tab click or an inventory change leads to
 * ChangeFilterCategory, which queries the furniture table and hands the rows to
 * RebuildFurnitureList. The current category changes only when those rows arrive, so until then a
 * refresh still asks for the previous one.
 */
#include "world/controller/furniture_list/furniture_list_controller.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "ui/scenes/i_scene_loader.h"
#include "world/model/furniture_categories.h"

namespace {

constexpr const char* HelpPage = "WINDOW_FURNITURE_INVENTORY";

}  // namespace

FurnitureListController::FurnitureListController(Container& container)
    : _sceneLoader(container.Get<ISceneLoader>()),
      _gameServerData(container.Get<GameServerData>()),
      _databaseManager(container.Get<DatabaseManager>()),
      _guidanceController(container.Get<GuidanceController>()) {}

void FurnitureListController::SetupViews() {
  _sceneLoader.LoadUIAsync<IFurnitureListView>(UIScene::FurnitureListUI, "FurnitureListUI",
                                               {*this, [this](const auto& view) { OnViewLoaded(view); }}, false);
}

// Without its window there would be no button to close it with.
void FurnitureListController::OnViewLoaded(const Handle<IFurnitureListView>& view) {
  if (!view) {
    // Completion goes first, so that an owner that waits for loading is released before it is
    // asked to close.
    OnLoadingComplete();
    return OnCloseRequested();
  }
  // Stored before the calls further down, since HideTabsWithoutPlace uses the handle without
  // checking it.
  _furnitureListView = view;
  view->OnCloseRequested.Add(*this, [this] { OnCloseRequested(); });
  view->OnGuidanceRequested.Add(*this, [this] { _guidanceController.ShowGuidance(HelpPage); });
  view->OnItemSelected.Add<&FurnitureListController::HandleOnItemSelected>(*this);
  view->OnSortTypeRequested.Add<&FurnitureListController::ChangeFilterCategory>(*this);
  view->OnItemStartSelected.Add(*this, [this](const std::string& id) { OnItemStartSelected(id); });
  view->OnItemTapped.Add(*this, [this](const std::string& id) { OnFurnitureTapped(id); });
  // Both events lead to the same full refresh; which entry changed makes no difference.
  _gameServerData.FurnitureInventory.OnItemAdded.Add<&FurnitureListController::RefreshDisplay>(*this);
  _gameServerData.FurnitureInventory.OnItemRemoved.Add<&FurnitureListController::RefreshDisplay>(*this);

  view->RegisterTabClickEvent();
  HideTabsWithoutPlace();
  ChangeFilterCategory(std::string(FurnitureCategories::All));
  _guidanceController.ShowGuidanceIfUnseen(HelpPage);
  // Doesn't wait for the rows of the query above, which may still be on their way.
  OnLoadingComplete();
}

void FurnitureListController::CleanupViews() {
  // The handle is emptied as the window is given up, so a query that answers later finds null and
  // leaves the view alone.
  _sceneLoader.UnloadUIAsync(UIScene::FurnitureListUI, std::exchange(_furnitureListView, nullptr));
}

void FurnitureListController::RefreshDisplay(const SerializableKeyIntPair&) {
  if (!_furnitureListView) return;
  // An empty category keeps the tab that the player is on.
  ChangeFilterCategory({});
  OnLoadingComplete();
}

void FurnitureListController::ChangeFilterCategory(const std::string& category) {
  // A copy, because the filter and the callback below may outlive the caller's string. With ""
  // while the current category is Wall, it becomes Wall.
  const std::string wanted = category.empty() ? _currentCategory : category;
  UpdateNewItemBadges(wanted);
  const auto belongs = [wanted](const FurnitureDefinition& row) {
    // The first case goes by type and the others by category: All takes every row except those of
    // type Wall. Ownership isn't checked here.
    return wanted == FurnitureCategories::All ? row.FurnitureType != FurnitureTypes::Wall : row.Category == wanted;
  };
  _databaseManager.FurnitureDefinitions.GetItemsWhereAsync(
      belongs, {*this, [this, wanted](const auto& rows) { RebuildFurnitureList(rows, wanted); }});
}

void FurnitureListController::UpdateNewItemBadges(const std::string& category) {
  InventoryData& inventory = _gameServerData.Inventory;
  // The flags belong to the inventory, so a visit to a tab clears its badge beyond the life of
  // this window. They are cleared before the view is checked and before the badges are drawn; All
  // clears neither.
  if (category == FurnitureCategories::Wall) inventory.NewWallpaperAdded = false;
  if (category == FurnitureCategories::Floor) inventory.NewFloorAdded = false;
  if (!_furnitureListView) return;
  _furnitureListView->SetBadge(FurnitureCategories::Wall, inventory.NewWallpaperAdded);
  _furnitureListView->SetBadge(FurnitureCategories::Floor, inventory.NewFloorAdded);
}

// There are no walls in the garden.
void FurnitureListController::HideTabsWithoutPlace() const {
  const auto zone = _databaseManager.ZoneDefinitions.GetItemSynchronous(_gameServerData.ZoneData.CurrentZoneActual());
  if (!zone) return;
  for (const std::string_view category : {FurnitureCategories::Wall, FurnitureCategories::Floor})
    if (std::ranges::count(zone->ActionSpots, category, &ZoneActionSpot::WallpaperCategory) == 0)
      _furnitureListView->HideTab(category);
}

// Who hears of the change may put a piece back, and so refresh the list: with the new category.
void FurnitureListController::RebuildFurnitureList(const std::vector<const FurnitureDefinition*>& list,
                                                   const std::string& category) {
  // The exchange returns the old category. Going from Floor to Wall it returns Floor, which
  // differs, so listeners hear of Wall; a refresh of Wall returns Wall and stays silent. The very
  // first fill counts as a change, as the member starts empty.
  if (std::exchange(_currentCategory, category) != category) OnCategoryFilterChanging(category);
  if (_furnitureListView) _furnitureListView->RebuildFurnitureList(list, category);
}

void FurnitureListController::HandleOnItemSelected(const std::string& furnitureID, Vector2 pressPosition) {
  // An ID without a row is dropped silently, because listeners get the row by reference.
  if (const auto row = _databaseManager.FurnitureDefinitions.GetItemSynchronous(furnitureID))
    OnFurnitureSelected(*row, pressPosition);
}

void FurnitureListController::ShowUI(bool isShown) {
  if (_furnitureListView) _furnitureListView->ShowUI(isShown);
}

void FurnitureListController::EnableRemoveFurnitureButton(bool isEnabled) {
  if (_furnitureListView) _furnitureListView->EnableRemoveFurnitureButton(isEnabled);
}

bool FurnitureListController::IsOnRemoveButton(Vector2 screenPosition) const {
  // False without a window, so a drop is never taken for a removal then.
  return _furnitureListView && _furnitureListView->IsOnRemoveButton(screenPosition);
}
