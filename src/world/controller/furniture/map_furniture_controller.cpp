/*
 * Keeps an item controller for each piece of the current zone map that has both a known row and a
 * place. The map arrives first, then each piece asks for its row, and HandleDefinitionAttached
 * either builds the controller or queues the piece. Once all stored pieces have had their answer,
 * UpdateController sweeps the queue back into the inventory. Pieces that are added or removed
 * later come through the map manager's events and take the same path.
 */
#include "world/controller/furniture/map_furniture_controller.h"

#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "engine/core/log/log.h"
#include "world/controller/furniture/map_furniture_item_controller.h"
#include "world/model/map_manager.h"

MapFurnitureController::MapFurnitureController(Container& container)
    : _container(container),
      _gameServerData(container.Get<GameServerData>()),
      _mapManager(container.Get<MapManager>()),
      _databaseManager(container.Get<DatabaseManager>()) {}

void MapFurnitureController::SetupController() {
  // An addition that is announced before LoadFurniture has run is dropped by AddFurniture, as
  // there is no map yet; LoadFurniture then finds the piece in the map's own list.
  _mapManager.OnFurnitureAdded.Add<&MapFurnitureController::AddFurniture>(*this);
  _mapManager.OnFurnitureRemoved.Add<&MapFurnitureController::RemoveFurniture>(*this);
}

// A map comes only when the table of furniture is loaded.
void MapFurnitureController::SetupViews() {
  _mapManager.GetCurrentZoneMap({*this, [this](ZoneMap& map) { LoadFurniture(map); }});
}

void MapFurnitureController::LoadFurniture(ZoneMap& map) {
  // Must be set before the loop, because AddFurniture ignores everything while there is no map.
  _zoneMap = &map;
  _furnitureCount = map.Furniture.Count();
  for (const auto& piece : map.Furniture) AddFurniture(piece);
}

// The map manager tells of the zone that it was last asked about, which needn't be the one on the screen.
void MapFurnitureController::AddFurniture(const std::shared_ptr<FurnitureLocation>& piece) {
  if (!_zoneMap || !_zoneMap->Furniture.Contains(piece)) return;
  // The callback holds the shared pointer, so the piece outlives the wait for its row.
  piece->AttachFurnitureDefinition(_databaseManager,
                                   {*this, [this, piece](auto&) { HandleDefinitionAttached(piece); }});
}

// A piece at (0, 0) never got a place.
void MapFurnitureController::HandleDefinitionAttached(const std::shared_ptr<FurnitureLocation>& piece) {
  // Counted before the checks, so that a failed piece counts too. With five stored pieces and one
  // unknown, the count still reaches five and the sweep can start.
  ++_furnitureLoadedCount;
  if (!piece->Definition)
    Log::Error("Unknown Furniture Item " + piece->FurnitureID + ". Not creating view");
  else if (piece->Position == Vector2Int())
    Log::Error(
        Format("Invalid Furniture position {0}=>{1}. Not creating view", {piece->FurnitureID, piece->PositionText()}));
  else
    return CreateItemController(piece);
  // Only queued: should the callback run at once, LoadFurniture is still looping over
  // map.Furniture, and a removal here would upset that loop.
  _furnitureToRemove.push_back(piece);
}

void MapFurnitureController::CreateItemController(const std::shared_ptr<FurnitureLocation>& piece) {
  const auto item = _container.Get<MapFurnitureItemController::Factory>()(piece);
  item->ZoneID = _zoneMap->ZoneID;
  item->OnViewLoaded.Add(*this, [this](const FurnitureLocation& shown) { OnFurnitureViewArrived(shown); });
  piece->OnPositionChanged.Add(*item, [this](const FurnitureLocation& moved, Vector2) { OnFurnitureMoved(moved); });
  // In the list and with its listeners attached before it is initialised, so that a view that
  // arrives at once is passed on and can be looked up.
  FurnitureControllers.Add(item);
  InitialiseChildController(*item);
}

void MapFurnitureController::RemoveFurniture(const std::shared_ptr<FurnitureLocation>& piece) {
  const auto item = GetFurnitureController(*piece);
  if (!item) return;
  // Out of the list before it is destroyed, so that listeners of OnFurnitureGone can't look up a
  // dead controller.
  FurnitureControllers.Remove(item);
  item->Destroy();
  OnFurnitureGone(*piece);
}

void MapFurnitureController::UpdateController() {
  if (!_furnitureToRemove.empty() && _furnitureLoadedCount == _furnitureCount) RemoveInvalidFurniture();
}

// The player keeps them, also one whose row is missing: it shows in the list again when the row is back.
void MapFurnitureController::RemoveInvalidFurniture() {
  for (const auto& piece : std::exchange(_furnitureToRemove, {})) {
    // A piece that has left the map in the meantime is skipped; otherwise the inventory would be
    // credited for something that is no longer there.
    if (!_zoneMap || !_zoneMap->Furniture.Remove(piece)) continue;
    Log::Warning(Format("Removing invalid furniture:{0} at {1} ({2})",
                        {piece->FurnitureID, piece->PositionText(),
                         piece->Definition ? "Invalid Location" : "Unknown FurnitureDefinition"}));
    _gameServerData.FurnitureInventory.Increment(piece->FurnitureID, 1);
    // These pieces never got an item controller, so RemoveFurniture would return early and tell
    // nobody.
    OnFurnitureGone(*piece);
  }
}

Handle<IFurnitureItemView> MapFurnitureController::GetFurnitureView(const FurnitureLocation& piece) const {
  const auto item = GetFurnitureController(piece);
  return item ? item->GetView() : nullptr;
}

Handle<IFurnitureItemView> MapFurnitureController::GetFurnitureView(Vector2Int position) const {
  // Compares the piece's own position only; a cell that a larger piece merely covers finds
  // nothing.
  for (const auto& item : FurnitureControllers)
    if (item->Location().Position == position) return item->GetView();
  return nullptr;
}

std::shared_ptr<MapFurnitureItemController> MapFurnitureController::GetFurnitureController(
    const FurnitureLocation& piece) const {
  // Compares addresses and not IDs, since an instance ID can be given out again.
  for (const auto& item : FurnitureControllers)
    if (&item->Location() == &piece) return item;
  return nullptr;
}
