/*
 * Runs the decorating mode: it opens the grid and the furniture list, lets the player carry pieces
 * from cell to cell and hangs wallpapers. Either a piece or a wallpaper is selected, and
 * UnselectFurniture ends the old selection before a new one begins. A touch on the piece takes
 * hold of it, moves shift it by cells, and lifting the finger lets Drop keep it, send it back or
 * return it to the inventory. What is taken from the list lowers the inventory count, and what is
 * taken off the map or wall here raises it.
 */
#include "world/controller/decorate/decorate_controller.h"

#include "app/audio/i_audio_interface.h"
#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "economy/model/i_reward_manager.h"
#include "economy/model/rewards/reward_item_params.h"
#include "engine/core/log/log.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "ui/scenes/i_scene_loader.h"
#include "world/controller/coordinate_calculator.h"
#include "world/controller/furniture/map_furniture_controller.h"
#include "world/controller/furniture/map_furniture_item_controller.h"
#include "world/controller/furniture_list/furniture_list_controller.h"
#include "world/controller/spots/wallpaper_controller.h"
#include "world/controller/spots/zone_action_spot_controller.h"
#include "world/controller/zone/zone_controller.h"
#include "world/model/decorate_event_bus.h"
#include "world/model/furniture_categories.h"
#include "world/view/interfaces/i_camera_dragger.h"
#include "world/view/interfaces/i_touch_observer.h"

namespace {

constexpr std::string_view WallpaperAction = "WALLPAPER";

}  // namespace

DecorateController::DecorateController(Container& container)
    : _container(container),
      _databaseManager(container.Get<DatabaseManager>()),
      _gameServerData(container.Get<GameServerData>()),
      _mapManager(container.Get<MapManager>()),
      _coordinateCalculator(container.Get<CoordinateCalculator>()),
      _mapFurnitureController(container.Get<MapFurnitureController>()),
      _zoneController(container.Get<ZoneController>()),
      _audioInterface(container.Get<IAudioInterface>()),
      _questManager(container.Get<InteractionEventManager>()),
      _decorateEventBus(container.Get<DecorateEventBus>()),
      _touchObserver(&container.Get<ITouchObserver>()),
      _cameraDragger(&container.Get<ICameraDragger>()) {}

// --- opening and closing

void DecorateController::SetupController() {
  _touchObserver->OnTouchDown.Add<&DecorateController::HandleTouchDown>(*this);
  _touchObserver->OnTouchMove.Add<&DecorateController::HandleTouchMove>(*this);
  _touchObserver->OnTouchUp.Add<&DecorateController::HandleTouchUp>(*this);
  // A piece in hand is settled before the scene goes.
  _container.Get<ISceneLoader>().OnSceneUnloading.Add<&DecorateController::UnselectFurniture>(*this);
  auto& items = _mapFurnitureController.FurnitureControllers;
  for (const Item& item : items) ListenToTaps(item);
  items.OnItemAdded.Add<&DecorateController::ListenToTaps>(*this);
  items.OnItemRemoved.Add<&DecorateController::HandleFurnitureGone>(*this);
  // Until the map arrives _currentZoneMap is empty, and HandleWallpaperFurnitureSelected does
  // nothing.
  _mapManager.GetCurrentZoneMap({*this, [this](ZoneMap& map) { _currentZoneMap = &map; }});
}

void DecorateController::ListenToTaps(const Item& item) {
  item->OnFurnitureTapped.Add<&DecorateController::HandleFurnitureTapped>(*this);
}

// Whoever took it out of the map has seen to the inventory.
void DecorateController::HandleFurnitureGone(const Item& item) {
  if (item != _selectedFurnitureItemController) return;
  // Emptied before UnselectFurniture, so that PutDown finds no piece to drop and doesn't return it
  // to the inventory a second time.
  _selectedFurnitureItemController = nullptr;
  UnselectFurniture();
}

void DecorateController::SetupViews() {
  _databaseManager.ZoneDefinitions.GetItemAsync(_gameServerData.ZoneData.CurrentZoneActual(),
                                                {*this, [this](auto zone) { Open(zone); }});
}

void DecorateController::Open(Maybe<const ZoneDefinition> zone) {
  if (!zone) {
    Log::Warning("Unable to find zone definition for " + _gameServerData.ZoneData.CurrentZoneActual());
    Frame::Tasks().After(*this, NextFrame(), [this] { GiveUp(); });  // when the opener is through with opening
    return;
  }
  _audioInterface.PlayOneShot("event:/SFX/UI/MenuOpenFurniture");
  _gridView = _container.Get<IDecorateGridViewFactory>().CreateGridView(*zone);
  _gridView->DisplayGrid(true);
  _zoneController.HideForegroundItems(true);
  OpenList();
}

// Without a list nobody else reports the end of loading, so it is done here before asking to be
// closed.
void DecorateController::GiveUp() {
  OnLoadingComplete();
  OnCloseRequested();
}

void DecorateController::OpenList() {
  const auto list = _container.Get<FurnitureListController::Factory>()();
  _furnitureListDisplayController = list.get();
  list->OnCloseRequested.Add(*this, [this] { OnCloseRequested(); });
  list->OnFurnitureSelected.Add<&DecorateController::OnNewFurnitureSelected>(*this);
  list->OnItemStartSelected.Add<&DecorateController::OnFurnitureListItemSelected>(*this);
  list->OnFurnitureTapped.Add<&DecorateController::OnFurnitureListItemTapped>(*this);
  list->OnCategoryFilterChanging.Add<&DecorateController::HandleFurnitureListDisplayCategoryChanging>(*this);
  list->OnLoadingComplete.Add(*this, [this] { OnLoadingComplete(); });
  // Last, so that the listeners above also hear what the list raises while it starts.
  InitialiseChildController(*list);
}

void DecorateController::CleanupViews() {
  // A piece still in hand is dropped while the grid is there. If no zone definition was found
  // there is no grid to remove.
  UnselectFurniture();
  if (!_gridView) return;
  _gridView->DestroySelf();
  _zoneController.HideForegroundItems(false);
}

bool DecorateController::IsListUpdating() const {
  return _furnitureListDisplayController && _furnitureListDisplayController->IsUIUpdating();
}

void DecorateController::EnableRemoveButton(bool isEnabled) {
  if (_furnitureListDisplayController) _furnitureListDisplayController->EnableRemoveFurnitureButton(isEnabled);
}

// Furniture isn't in the way of a rug that is being placed.
void DecorateController::RefreshGrid() {
  // IsUnsettled comes first: it is false without a selected piece, which guards the access behind
  // it.
  if (_gridView) _gridView->RefreshGrid(IsUnsettled() && _selectedFurnitureItemController->Definition().IsRug());
}

// --- selecting

void DecorateController::HandleFurnitureTapped(MapFurnitureItemController& item) {
  if (&item == _selectedFurnitureItemController.get()) return;
  _touchObserver->CancelDragging();
  UnselectFurniture();
  SelectFurniture(_mapFurnitureController.GetFurnitureController(item.Location()), false);
}

void DecorateController::SelectFurniture(const Item& item, bool isNew) {
  if (IsListUpdating() || !item) return;
  _selectedFurnitureItemController = item;
  // Drop sends a piece back to this cell: one taken from (4, 2) has that as its start and its
  // resting position. A new one has no cell to return to and starts with (-1, 0).
  _startMovePosition = isNew ? Vector2Int{-1, 0} : item->Location().Position;
  item->Location().RestingPosition = isNew ? Vector2Int() : _startMovePosition;  // (0, 0) leads to the inventory
  TakeHold();
  item->SetSelected(true);
  _audioInterface.PlayOneShot("event:/SFX/UI/ItemSelected");
  if (_furnitureListDisplayController) _furnitureListDisplayController->ShowUI(false);
  EnableRemoveButton(true);
}

// Ends either kind of selection and may be called with none. PutDown goes first because it can
// still move or delete the piece; the grid is refreshed last, when no selection affects it.
void DecorateController::UnselectFurniture() {
  PutDown();
  HoldCamera(false);
  if (_furnitureListDisplayController) _furnitureListDisplayController->ShowUI(true);
  EnableRemoveButton(false);
  if (const auto wallpaper = std::exchange(_selectedWallpaper, nullptr)) wallpaper->SetSelected(false);
  RefreshGrid();
}

// However the selection ends, no piece stays where it can't stand.
void DecorateController::PutDown() {
  const bool isUnsettled = IsUnsettled();
  // Emptied before Drop: if that deletes the piece, HandleFurnitureGone finds it no longer
  // selected and doesn't come back here. The local keeps it for the lines below.
  const Item item = std::exchange(_selectedFurnitureItemController, nullptr);
  // Pairs with OnAnyFurnitureGrabbed in HandleTouchMove, so a piece that was selected but not
  // dragged reports nothing.
  if (std::exchange(_isDragging, false)) _decorateEventBus.OnAnyFurnitureReleased();
  if (!item) return;
  item->SetSelected(false);
  item->Location().RestingPosition.reset();
  if (isUnsettled) Drop(item);
}

// It appears under the list, where the finger came down, and follows the finger from there. At (0, 0) it would be
// taken for a piece that never got a place.
void DecorateController::OnNewFurnitureSelected(const FurnitureDefinition& row, Vector2 pressPosition) {
  // Nothing is carried to a wall, so wall items, and whatever is pressed while a wallpaper is
  // selected, are handled as a tap.
  if (_selectedWallpaper || row.FurnitureType == FurnitureTypes::Wall) return OnFurnitureListItemTapped(row.ID);
  UnselectFurniture();
  _startTouchScreenPosition = pressPosition;
  Vector2Int cell = _coordinateCalculator.ScreenToGridPosition(pressPosition);
  if (cell == Vector2Int()) cell.x = 1;
  // Taken out before it is placed; with none left, nothing is placed. DeleteFurniture gives it
  // back if it finds no room.
  if (!_gameServerData.FurnitureInventory.Increment(row.ID, -1)) return;
  const auto select = [this](const std::shared_ptr<FurnitureLocation>& piece) {
    SelectFurniture(_mapFurnitureController.GetFurnitureController(*piece), true);
    RefreshGrid();
  };
  _mapManager.AddFurnitureAtLocation({}, row.ID, cell, {*this, select});
}

// --- carrying

void DecorateController::HandleTouchDown(Vector2 screen) {
  if (IsListUpdating()) return;
  // Stored even with nothing selected, as a tap on a piece may select it next and TakeHold then
  // measures from here.
  _startTouchScreenPosition = screen;
  const Item item = _selectedFurnitureItemController;
  if (!item) return;
  if (_furnitureListDisplayController && _furnitureListDisplayController->IsOnRemoveButton(screen)) {
    _audioInterface.PlayOneShot("event:/SFX/UI/ItemTrashed");
    DeleteFurniture(item);
  } else if (item->CheckBounds(_coordinateCalculator.ScreenToWorldPosition(screen))) {
    TakeHold();
    HoldCamera(true);
  } else {
    UnselectFurniture();
  }
}

// The piece keeps its distance to the finger, wherever that has taken it.
void DecorateController::TakeHold() {
  const Vector2Int cell = _selectedFurnitureItemController->Location().Position;
  // A piece centred at (300, 200) and touched at (280, 210) gets the offset (20, -10); with the
  // finger at (400, 300), UpdateFurniturePosition receives (420, 290).
  _furnitureTouchOffset = _coordinateCalculator.CoordToScreenPosition(cell, true) - _startTouchScreenPosition;
}

// The finger may have come down on something that stands before the selected piece, and that would pan.
void DecorateController::HoldCamera(bool isHeld) {
  // Passes on changes only, so repeated calls from UnselectFurniture and HandleTouchUp don't lock
  // or unlock twice.
  if (std::exchange(_holdsCamera, isHeld) != isHeld && _cameraDragger) _cameraDragger->LockCamera(isHeld);
}

void DecorateController::HandleTouchMove(Vector2 screen) {
  if (IsListUpdating() || !_selectedFurnitureItemController) return;
  if (!std::exchange(_isDragging, true)) _decorateEventBus.OnAnyFurnitureGrabbed();
  UpdateFurniturePosition(screen + _furnitureTouchOffset);
  EnableRemoveButton(false);
}

void DecorateController::UpdateFurniturePosition(Vector2 screen) {
  const Item item = _selectedFurnitureItemController;
  const Vector2Int cell = _coordinateCalculator.ScreenToGridPosition(screen);
  if (cell == item->Location().Position) return;
  item->Location().ChangePosition(cell);
  item->CheckForValidPosition();
  RefreshGrid();
}

void DecorateController::HandleTouchUp(Vector2) {
  HoldCamera(false);
  // A settled piece stays selected after a mere tap and waits for the next touch.
  if (IsUnsettled()) UnselectFurniture();
}

// Decides by validity and origin. Valid: the piece stays, and the quests hear of it if it is new.
// Fully out of bounds: it goes to the inventory, with a notice if it is new. Otherwise invalid: a
// notice is shown, and a new piece goes to the inventory while an old one returns to its start,
// such as (4, 2).
void DecorateController::Drop(const Item& item) {
  using enum MapManager::LocationValidity;
  // Read once, before ChangePosition can alter it; the sound below must fit how the piece was
  // dropped.
  const MapManager::LocationValidity validity = item->Validity();
  if (validity == Valid && IsNew()) ReportPlaced(item->Location().FurnitureID);
  if (validity != Valid && (validity != FullyOutOfBounds || IsNew())) SayThatItDoesNotFit(item->Definition());
  if (validity == FullyOutOfBounds || (validity != Valid && IsNew()))
    DeleteFurniture(item);
  else if (validity != Valid)
    item->Location().ChangePosition(_startMovePosition);
  _audioInterface.PlayOneShot(validity == Valid              ? "event:/SFX/UI/ItemReleased"
                              : validity == FullyOutOfBounds ? "event:/SFX/UI/ItemTrashed"
                                                             : "event:/SFX/UI/ItemError");
  _gameServerData.SaveState(false);
}

void DecorateController::ReportPlaced(const std::string& furnitureID) const {
  _questManager.ObserveInteraction(InteractionIDs::PLACE_FURNITURE, 1);
  _questManager.ObserveInteraction(InteractionIDs::PLACE_FURNITURE_ID(furnitureID), 1);
}

// The notice borrows the reward display: the localised text is passed as the item ID, next to the
// icon of the piece.
void DecorateController::SayThatItDoesNotFit(const FurnitureDefinition& piece) const {
  const auto notice = std::make_shared<RewardItemNotificationParams>();
  notice->ItemID = _container.Get<ILocalisationManager>().GetString("FURNITURE_NO_ROOM");
  RewardDisplayParams display = RewardDisplayParams::DefaultParams();
  display.SetIconID(piece.GetIconBundle(), piece.Icon);
  _container.Get<IRewardManager>().GiveReward(notice, display);
}

// The caller must hold the piece by something other than the selected member, which the removal
// can empty before the second line reads from it.
void DecorateController::DeleteFurniture(const Item& item) {
  _mapManager.RemoveFurnitureByInstanceID(item->ZoneID, item->Location().InstanceID);
  _gameServerData.FurnitureInventory.Increment(item->Location().FurnitureID, 1);
  RefreshGrid();  // who hears of the removal finds its cells still taken
}

// --- wallpapers

void DecorateController::OnFurnitureListItemSelected(const std::string&) {
  // A selected wallpaper is kept, as the tap that may follow changes the paper on that wall.
  if (!_selectedWallpaper) UnselectFurniture();
}

void DecorateController::OnFurnitureListItemTapped(const std::string& itemID) {
  Log::Plain("OnFurnitureListItemTapped(" + itemID + ")");
  HandleWallpaperFurnitureSelected(itemID);
}

// A tap on a piece of furniture may have taken the selection from the wall while the list still shows wallpapers.
void DecorateController::HandleWallpaperFurnitureSelected(const std::string& furnitureID) {
  const auto row = _databaseManager.FurnitureDefinitions.GetItemSynchronous(furnitureID);
  if (!row || !_currentZoneMap) return;
  if (!_selectedWallpaper && FurnitureCategories::IsWallpaper(row->Category))
    SelectFirstAvailableWallpaperZoneActionSpot(row->Category);
  // Still none if the item is no wallpaper or the zone has no spot for its category.
  if (!_selectedWallpaper) return;
  const std::string& spotID = _selectedWallpaper->Spot().ID;
  auto& inventory = _gameServerData.FurnitureInventory;
  // The order matters: the paper that hangs already is recognised first, so tapping it again costs
  // nothing. Then one is taken out, and with none left the wall stays as it is.
  if (_currentZoneMap->GetWallpaperID(spotID) == row->ID || !inventory.Increment(row->ID, -1)) return;
  // Read before SetWallpaper replaces it. If A hangs and B is tapped, B goes down by one and A up
  // by one; a bare wall returns nothing.
  if (const std::string before = _selectedWallpaper->GetCurrentFurnitureID(); !before.empty())
    inventory.Increment(before, 1);
  _currentZoneMap->SetWallpaper(spotID, row->ID);
  LookAtWallpaper();
  _audioInterface.PlayOneShot("event:/SFX/UI/ItemReleased");
}

// The player may be in the garden, where nothing of it is seen.
void DecorateController::LookAtWallpaper() {
  const Rect area = _selectedWallpaper->Area();
  const float x = _gameServerData.ZoneData.CurrentZoneZoomPosition.x;
  // With an area from 100 to 500, a position of 300 leaves the camera alone and 620 moves it to
  // the centre.
  if (x < area.x || x > area.MaxX()) _cameraDragger->MoveToPoint(area.Center());
}

void DecorateController::HandleFurnitureListDisplayCategoryChanging(const std::string& category) {
  // Without this the next line would end a selection that still fits the list.
  if (_selectedWallpaper && _selectedWallpaper->Spot().WallpaperCategory() == category) return;
  UnselectFurniture();
  if (FurnitureCategories::IsWallpaper(category)) SelectFirstAvailableWallpaperZoneActionSpot(category);
}

// Without a matching spot nothing is selected. The callers come here with no wallpaper selected,
// so the toggle in HandleOnZoneActionSpotTapped can't switch one off.
void DecorateController::SelectFirstAvailableWallpaperZoneActionSpot(const std::string& category) {
  const auto isWanted = [&](const ZoneActionSpot& spot) {
    return spot.TapAction == WallpaperAction && spot.WallpaperCategory() == category;
  };
  if (const auto spot = _zoneController.GetZoneActionSpotWhere(isWanted)) HandleOnZoneActionSpotTapped(*spot);
}

void DecorateController::HandleOnZoneActionSpotTapped(const ZoneActionSpotController& spot) {
  const Maybe<WallpaperController> wallpaper = spot.GetChildController<WallpaperController>();
  if (!wallpaper) return;
  // Noted before UnselectFurniture empties the selection: a second tap on the same spot just ends
  // it.
  const bool wasSelected = wallpaper.Get() == _selectedWallpaper.Get();
  UnselectFurniture();
  if (wasSelected) return;
  _selectedWallpaper = wallpaper.Get();
  wallpaper->SetSelected(true);
}
