/*
 * Opens a zone's map on request: it becomes the cached one, gets the rows of its zone and its
 * furniture, and is then handed to the callback. Placing and removing furniture take the same path
 * and then queue a save, while the cached map's list events are passed on as this class's own.
 * Questions about cells read the cached map directly, so a map must have been opened before, and
 * opening another zone changes what they are about.
 */
#include "world/model/map_manager.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "content/tables/constants_manager.h"
#include "content/tables/database_manager.h"
#include "engine/core/log/log.h"

MapManager::MapManager(Container& container)
    : _gameServerData(container.Get<GameServerData>()),
      _constantsManager(container.Get<ConstantsManager>()),
      _databaseManager(container.Get<DatabaseManager>()) {}

// --- the map at hand

const std::string& MapManager::GetCurrentZoneID() {
  ZoneData& zones = _gameServerData.ZoneData;
  // Both IDs are empty in a new game, or after LeaveLostZones has cleared them. While an event
  // zone is set this isn't so, and CurrentZone stays as it is.
  if (zones.CurrentZoneActual().empty()) zones.CurrentZone = INITIAL_ZONE_ID;
  return zones.CurrentZoneActual();
}

void MapManager::GetZoneMap(std::string zoneID, Callback<ZoneMap&> onLoaded) {
  if (zoneID.empty()) zoneID = GetCurrentZoneID();
  // The switch comes before the rows do, so until the callback runs the cached map can still lack
  // its definition or those of its furniture.
  if (!_cachedZoneMap || _cachedZoneMap->ZoneID != zoneID) Cache(FindOrMake(zoneID));
  if (_cachedZoneMap->IsFurniturePopulated) return onLoaded(*_cachedZoneMap);
  // Holds on to the map that was asked for, as another zone may be the cached one by the time the
  // table answers.
  _databaseManager.ZoneDefinitions.PopulateChild(_cachedZoneMap, {*this, [this, map = _cachedZoneMap, onLoaded] {
                                                                    if (map) PopulateFurniture(map, onLoaded);
                                                                  }});
}

void MapManager::PopulateFurniture(const Handle<ZoneMap>& map, const Callback<ZoneMap&>& onLoaded) {
  const auto finish = [map, onLoaded] {
    // The map can be gone when the rows arrive, and then the caller gets no answer.
    if (!map) return;
    // Set before the callback, so that asking for the same zone from within it answers at once and
    // doesn't populate again.
    map->IsFurniturePopulated = true;
    onLoaded(*map);
  };
  _databaseManager.FurnitureDefinitions.PopulateChildren(map->Furniture.GetFurnitureDefinitionDBPopulator(), finish);
}

ZoneMap& MapManager::FindOrMake(const std::string& zoneID) {
  auto& maps = _gameServerData.ZoneData.ZoneMaps;
  if (const auto found = std::ranges::find(maps, zoneID, &ZoneMap::ZoneID); found != maps.end()) return *found;
  // Adding at the end of a deque leaves references to its other maps valid, among them the one
  // that is cached.
  ZoneMap& made = maps.emplace_back();
  made.ZoneID = zoneID;
  _gameServerData.SaveState(false);
  return made;
}

void MapManager::Cache(ZoneMap& zoneMap) {
  // Without this, changes to a map that is no longer at hand would still be passed on as events.
  if (_cachedZoneMap) {
    _cachedZoneMap->Furniture.OnItemAdded.Remove<&MapManager::HandleFurnitureAdded>(*this);
    _cachedZoneMap->Furniture.OnItemRemoved.Remove<&MapManager::HandleFurnitureRemoved>(*this);
  }
  _cachedZoneMap = &zoneMap;
  zoneMap.Furniture.OnItemAdded.Add<&MapManager::HandleFurnitureAdded>(*this);
  zoneMap.Furniture.OnItemRemoved.Add<&MapManager::HandleFurnitureRemoved>(*this);
}

// The content may have changed since the game was saved. A zone that can't be loaded at all says nothing.
void MapManager::LeaveLostZones() {
  const auto& rows = _databaseManager.ZoneDefinitions;
  const auto clearIfLost = [&rows](std::string& zoneID) {
    if (!rows.GetItemSynchronous(zoneID)) zoneID.clear();
  };
  // With an empty table each ID checked below would look lost and be cleared.
  if (rows.Count() == 0) return;
  ZoneData& zones = _gameServerData.ZoneData;
  // Read before the clearing, as afterwards a new game and a lost zone both have an empty ID. Only
  // a lost one is replaced by a dog's zone.
  const bool isNewGame = zones.CurrentZone.empty();
  clearIfLost(zones.EventZone);
  clearIfLost(zones.CurrentZone);
  for (const auto& dog : _gameServerData.DogData.ActiveDogs) {
    clearIfLost(dog->CurrentZone);  // it joins the player, whose home is where the other dogs are
    // The first active dog whose zone still exists decides. If there is none the ID stays empty,
    // and GetCurrentZoneID falls back to the initial zone unless an event zone is set.
    if (zones.CurrentZone.empty() && !isNewGame) zones.CurrentZone = dog->CurrentZone;
  }
}

void MapManager::LoadZoneDetailDimensions(Callback<> onComplete) {
  // Has to come first, or the map opened next could be that of a zone without a row.
  LeaveLostZones();
  GetCurrentZoneMap([onComplete = std::move(onComplete)](ZoneMap&) { onComplete(); });
}

bool MapManager::CheckZoneDefinitionCache() const {
  // A map whose zone row isn't attached yet counts as missing too.
  if (_cachedZoneMap && _cachedZoneMap->Definition) return true;
  Log::Error("MapManager Attempt to access zoneDefinitionCache before LoadZoneDetailsDimensions() called");
  return false;
}

bool MapManager::IsZoneLeftAligned() const {
  // Needs a map at hand; one without its row counts as not left aligned.
  return _cachedZoneMap->Definition && _cachedZoneMap->Definition->IsAlignedLeft;
}

std::string MapManager::ToString() const {
  return Format("MapManager(Cached={0})", {_cachedZoneMap && _cachedZoneMap->Definition});
}

// --- furniture

void MapManager::AddFurnitureAtLocation(std::string zoneID, std::string furnitureID, Vector2Int position,
                                        Callback<const std::shared_ptr<FurnitureLocation>&> onAdded) {
  GetZoneMap(
      std::move(zoneID),
      {*this, [this, furnitureID = std::move(furnitureID), position, onAdded = std::move(onAdded)](ZoneMap& map) {
         // Null for an ID without a row; the piece is placed all the same, but without a
         // definition.
         const auto row = _databaseManager.FurnitureDefinitions.GetItemSynchronous(furnitureID);
         const auto piece = map.AddFurnitureAtLocation(furnitureID, position, row);
         _gameServerData.SaveState(false);
         onAdded(piece);
       }});
}

void MapManager::RemoveFurnitureAtLocation(std::string zoneID, Vector2Int position) {
  GetZoneMap(std::move(zoneID), {*this, [this, position](ZoneMap& map) {
                                   map.RemoveFurnitureAtLocation(position);
                                   _gameServerData.SaveState(false);
                                 }});
}

void MapManager::RemoveFurnitureByInstanceID(std::string zoneID, int32_t instanceID) {
  GetZoneMap(std::move(zoneID), {*this, [this, instanceID](ZoneMap& map) {
                                   map.RemoveFurnitureByInstanceID(instanceID);
                                   _gameServerData.SaveState(false);
                                 }});
}

void MapManager::GetFurnitureByInstanceID(int32_t instanceID,
                                          Callback<const std::shared_ptr<FurnitureLocation>&> onFound) {
  GetCurrentZoneMap(
      [instanceID, onFound = std::move(onFound)](ZoneMap& map) { onFound(map.GetFurnitureByInstanceID(instanceID)); });
}

void MapManager::HandleFurnitureAdded(const std::shared_ptr<FurnitureLocation>& piece) { OnFurnitureAdded(piece); }

void MapManager::HandleFurnitureRemoved(const std::shared_ptr<FurnitureLocation>& piece) { OnFurnitureRemoved(piece); }

// --- cells

bool MapManager::IsBlockedCell(Vector2Int cell, BlockingLevel level, int32_t ignoredInstanceID) {
  return _cachedZoneMap->IsCellOccupied(cell, level, ignoredInstanceID);
}

bool MapManager::IsBlockedCell(Vector2Int cell, BlockingLevel level, Maybe<const DogModel> dog) {
  // The piece that the dog is on doesn't block its own dog. Instance IDs start at 1, so 0 ignores
  // none.
  return IsBlockedCell(cell, level, dog ? dog->FurnitureInstanceID.Value() : 0);
}

std::vector<Vector2Int> MapManager::GetFreeCells(BlockingLevel level, int32_t ignoredInstanceID) {
  return _cachedZoneMap->GetFreeCells(level, ignoredInstanceID);
}

bool MapManager::IsPartiallyOutOfBounds(const FurnitureLocation& piece) const {
  const Vector2Int size = piece.GridSize();
  // Two opposite corners are enough for a rectangle: a piece of 3 by 2 at (4, 5) is checked at (4,
  // 5) and (6, 6).
  return IsFullyOutOfBounds(piece) ||
         IsFullyOutOfBounds(Vector2Int{piece.Position.x + size.x - 1, piece.Position.y + size.y - 1});
}

MapManager::LocationValidity MapManager::IsValidLocation(const FurnitureLocation& piece, BlockingLevel level) {
  // Asked first, because a piece whose front left cell is outside would pass the partial check as
  // well.
  if (IsFullyOutOfBounds(piece)) return LocationValidity::FullyOutOfBounds;
  if (IsPartiallyOutOfBounds(piece)) return LocationValidity::PartiallyOutOfBounds;
  // The piece's own ID is ignored, so one that already stands on the map isn't blocked by the
  // cells it takes.
  const auto isBlocked = [&](Vector2Int cell) { return IsBlockedCell(cell, level, piece.InstanceID); };
  return std::ranges::any_of(piece.GetPositionCells(), isBlocked) ? LocationValidity::Blocked : LocationValidity::Valid;
}

// --- dogs

void MapManager::IsValidDogPosition(Vector2Int cell, const DogModel& dog, Callback<bool> onAnswer, std::string zoneID) {
  // Tied to the dog and not to this manager, since the answer needs the dog that it refers to.
  GetZoneMap(std::move(zoneID), {dog, [cell, &dog, onAnswer = std::move(onAnswer)](ZoneMap& map) {
                                   onAnswer(IsValidDogPosition(map, cell, dog));
                                 }});
}

bool MapManager::IsValidDogPosition(ZoneMap& map, Vector2Int cell, const DogModel& dog) {
  return !map.IsCellOccupied(cell, BlockingLevel::Furniture, dog.FurnitureInstanceID.Value());
}

bool MapManager::IsValidDogPositionOnCachedMap(Vector2Int cell, const DogModel& dog) {
  // The check comes first, so without a map this ends in a logged error before the pointer is
  // used.
  return CheckZoneDefinitionCache() && IsValidDogPosition(*_cachedZoneMap, cell, dog);
}

// --- the world

Vector2 MapManager::GetWorldPosition(Vector2 cell) const {
  const Vector2 size = _constantsManager.Display.GridPixelSize();
  // Each row is shifted right by one cell height, so columns lean at 45 degrees. If cells were 10
  // by 5, cell (2, 3) would lie at (2 * 10 + 3 * 5, 3 * 5) = (35, 15).
  return {cell.x * size.x + cell.y * size.y, cell.y * size.y};
}
