#include "world/model/map_manager.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "content/tables/constants_manager.h"
#include "content/tables/database_manager.h"
#include "engine/core/log/log.h"
#include "utility/collections/list_extensions.h"
#include "utility/values/math_extensions.h"

using MathExtensions::ToVector2;

namespace {

constexpr float BackHeight = 70, HeadHeight = 110;  // of a dog, in the world

}  // namespace

MapManager::MapManager(Container& container)
    : _gameServerData(container.Get<GameServerData>()),
      _constantsManager(container.Get<ConstantsManager>()),
      _databaseManager(container.Get<DatabaseManager>()) {}

// --- the map at hand

const std::string& MapManager::GetCurrentZoneID() {
  ZoneData& zones = _gameServerData.ZoneData;
  if (zones.CurrentZoneActual().empty()) zones.CurrentZone = INITIAL_ZONE_ID;
  return zones.CurrentZoneActual();
}

void MapManager::GetZoneMap(std::string zoneID, Callback<ZoneMap&> onLoaded) {
  if (zoneID.empty()) zoneID = GetCurrentZoneID();
  if (!_cachedZoneMap || _cachedZoneMap->ZoneID != zoneID) Cache(FindOrMake(zoneID));
  if (_cachedZoneMap->IsFurniturePopulated) return onLoaded(*_cachedZoneMap);
  _databaseManager.ZoneDefinitions.PopulateChild(_cachedZoneMap, {*this, [this, map = _cachedZoneMap, onLoaded] {
                                                                    if (map) PopulateFurniture(map, onLoaded);
                                                                  }});
}

void MapManager::PopulateFurniture(const Handle<ZoneMap>& map, const Callback<ZoneMap&>& onLoaded) {
  const auto finish = [map, onLoaded] {
    if (!map) return;
    map->IsFurniturePopulated = true;
    onLoaded(*map);
  };
  _databaseManager.FurnitureDefinitions.PopulateChildren(map->Furniture.GetFurnitureDefinitionDBPopulator(), finish);
}

ZoneMap& MapManager::FindOrMake(const std::string& zoneID) {
  auto& maps = _gameServerData.ZoneData.ZoneMaps;
  if (const auto found = std::ranges::find(maps, zoneID, &ZoneMap::ZoneID); found != maps.end()) return *found;
  ZoneMap& made = maps.emplace_back();
  made.ZoneID = zoneID;
  _gameServerData.SaveState(false);
  return made;
}

void MapManager::Cache(ZoneMap& zoneMap) {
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
  if (rows.Count() == 0) return;
  ZoneData& zones = _gameServerData.ZoneData;
  const bool isNewGame = zones.CurrentZone.empty();
  clearIfLost(zones.EventZone);
  clearIfLost(zones.CurrentZone);
  for (const auto& dog : _gameServerData.DogData.ActiveDogs) {
    clearIfLost(dog->CurrentZone);  // it joins the player, whose home is where the other dogs are
    if (zones.CurrentZone.empty() && !isNewGame) zones.CurrentZone = dog->CurrentZone;
  }
}

void MapManager::LoadZoneDetailDimensions(Callback<> onComplete) {
  LeaveLostZones();
  GetCurrentZoneMap([onComplete = std::move(onComplete)](ZoneMap&) { onComplete(); });
}

bool MapManager::CheckZoneDefinitionCache() const {
  if (_cachedZoneMap && _cachedZoneMap->Definition) return true;
  Log::Error("MapManager Attempt to access zoneDefinitionCache before LoadZoneDetailsDimensions() called");
  return false;
}

bool MapManager::IsZoneLeftAligned() const {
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
  return IsBlockedCell(cell, level, dog ? dog->FurnitureInstanceID.Value() : 0);
}

std::vector<Vector2Int> MapManager::GetFreeCells(BlockingLevel level, int32_t ignoredInstanceID) {
  return _cachedZoneMap->GetFreeCells(level, ignoredInstanceID);
}

bool MapManager::IsHidden(const DogModel& dog) const {
  const auto piece = dog.IsOnFurniture() ? GetFurnitureOnCachedMap(dog.FurnitureInstanceID) : nullptr;
  return piece ? IsHidden(*_cachedZoneMap, *piece, dog.FurnitureSpot) : IsHiddenCell(dog.CurrentGridPosition());
}

bool MapManager::IsHidden(const ZoneMap& map, Vector2Int cell) const {
  const auto holds = [cell](const CellRange& range) { return range.Contains(cell); };
  if (map.Definition && std::ranges::any_of(map.Definition->HiddenCells, holds)) return true;
  const Vector2 corner = GetWorldPosition(cell.x, cell.y);
  // A dog stands at the corner after a walk, and in the middle when the zone opens.
  return IsBehindFurniture(map, cell, {corner.x, corner.y + BackHeight, GetWorldPosition(1, 1).x / 2, 1});
}

// On a seat it is enough that the head looks over what stands before it.
bool MapManager::IsHidden(const ZoneMap& map, const FurnitureLocation& piece, int32_t spot) const {
  if (spot < 0 || spot >= std::ssize(piece.ShownSeats)) return false;
  const Vector2 seat = GetWorldPosition(ToVector2(piece.Position)) + piece.ShownSeats[spot];
  return IsBehindFurniture(map, piece.SortPosition(), {seat.x, seat.y + HeadHeight, 1, 1});
}

bool MapManager::IsBehindFurniture(const ZoneMap& map, Vector2Int cell, const Rect& part) const {
  return std::ranges::any_of(map.Furniture, [&](const auto& piece) {
    const Vector2Int at = piece->SortPosition();
    const bool isBefore = at.y < cell.y || (at.y == cell.y && at.x > cell.x);
    if (!isBefore || !piece->Definition || piece->Definition->IsRug()) return false;
    if (piece->RestingPosition) return false;  // carried past a sleeping dog, it wakes nobody
    const Vector2 place = GetWorldPosition(ToVector2(piece->Position));
    const Rect& shown = piece->Shown;
    return part.Overlaps({place.x + shown.x, place.y + shown.y, shown.width, shown.height});
  });
}

bool MapManager::IsPartiallyOutOfBounds(const FurnitureLocation& piece) const {
  const Vector2Int size = piece.GridSize();
  return IsFullyOutOfBounds(piece) ||
         IsFullyOutOfBounds(Vector2Int{piece.Position.x + size.x - 1, piece.Position.y + size.y - 1});
}

MapManager::LocationValidity MapManager::IsValidLocation(const FurnitureLocation& piece, BlockingLevel level) {
  if (IsFullyOutOfBounds(piece)) return LocationValidity::FullyOutOfBounds;
  if (IsPartiallyOutOfBounds(piece)) return LocationValidity::PartiallyOutOfBounds;
  const auto isBlocked = [&](Vector2Int cell) { return IsBlockedCell(cell, level, piece.InstanceID); };
  return std::ranges::any_of(piece.GetPositionCells(), isBlocked) ? LocationValidity::Blocked : LocationValidity::Valid;
}

void MapManager::GetFreeSpot(Callback<Vector2Int> onFound, FreeSpotSearch search) {
  GetZoneMap(search.ZoneID, {*this, [this, search, onFound = std::move(onFound)](ZoneMap& map) {
                               onFound(FindFreeSpot(map, search));
                             }});
}

Vector2Int MapManager::FindFreeSpot(ZoneMap& map, const FreeSpotSearch& search) {
  if (!map.Definition) {
    Log::Error("Unable to find ZoneMap for Zone:" + map.ZoneID + ".  Returning Zero,Zero!");
    return {};
  }
  const Vector2Int size = map.Definition->GridSize;
  const CellRange area = search.Area.value_or(CellRange{{1, 2}, {size.x - 1, size.y - 1}});
  std::vector<Vector2Int> cells = map.GetFreeCells(search.Level);
  std::erase_if(cells, [&](Vector2Int at) { return !area.Contains(at); });
  if (search.Level == BlockingLevel::Rugs)  // they take no cells, so the map is asked
    for (const auto& piece : map.Furniture)
      if (piece->Definition && piece->Definition->IsRug())
        std::erase_if(cells, [&](Vector2Int at) { return piece->IsCellInLocation(at); });
  if (cells.empty()) Log::Error("Unable to find any free cells in Zone");
  const auto avoid = [&cells](const auto& isBad) {
    if (!std::ranges::all_of(cells, isBad)) std::erase_if(cells, isBad);
  };
  avoid([&](Vector2Int at) { return IsHidden(map, at); });
  // Of two dogs on one cell only one could be fed.
  avoid([&](Vector2Int at) { return HasDog(map, at); });
  return ListExtensions::RandomItem(cells);
}

bool MapManager::HasDog(const ZoneMap& map, Vector2Int cell, Maybe<const DogModel> ignoredDog) const {
  return std::ranges::any_of(_gameServerData.DogData.ActiveDogs, [&](const auto& dog) {
    return dog.get() != ignoredDog.Get() && dog->CurrentZoneActual() == map.ZoneID &&
           (dog->CurrentGridPosition() == cell || dog->DestinationPosition == ToVector2(cell));
  });
}

// --- dogs

void MapManager::IsValidDogPosition(Vector2Int cell, const DogModel& dog, Callback<bool> onAnswer, std::string zoneID) {
  GetZoneMap(std::move(zoneID), {dog, [cell, &dog, onAnswer = std::move(onAnswer)](ZoneMap& map) {
                                   onAnswer(IsValidDogPosition(map, cell, dog));
                                 }});
}

bool MapManager::IsValidDogPosition(ZoneMap& map, Vector2Int cell, const DogModel& dog) {
  return !map.IsCellOccupied(cell, BlockingLevel::Furniture, dog.FurnitureInstanceID.Value());
}

bool MapManager::IsValidDogPositionOnCachedMap(Vector2Int cell, const DogModel& dog) {
  return CheckZoneDefinitionCache() && IsValidDogPosition(*_cachedZoneMap, cell, dog);
}

void MapManager::IsLocationFree(Vector2Int cell, Callback<bool> onAnswer, bool ignoreDogDestinations,
                                std::string zoneID) {
  GetZoneMap(std::move(zoneID),
             {*this, [=, this](ZoneMap& map) { onAnswer(IsLocationFree(map, cell, ignoreDogDestinations)); }});
}

bool MapManager::IsInAnothersPlace(const DogModel& dog) const {
  if (dog.IsOnFurniture()) return false;
  for (const auto& other : _gameServerData.DogData.ActiveDogs) {
    if (other.get() == &dog) break;
    const bool rests =
        other->UnlockState == DogUnlockStates::InWorld && !other->IsOnFurniture() && other->Velocity() == Vector2();
    if (rests && other->CurrentZoneActual() == dog.CurrentZoneActual() &&
        other->CurrentGridPosition() == dog.CurrentGridPosition())
      return true;
  }
  return false;
}

std::optional<Vector2Int> MapManager::FindRoomFor(const DogModel& dog) {
  std::vector<Vector2Int> cells = GetFreeCells(BlockingLevel::Furniture);
  std::erase_if(cells, [&](Vector2Int cell) { return HasDog(*_cachedZoneMap, cell, &dog); });
  if (cells.empty()) return std::nullopt;
  return *std::ranges::min_element(cells, {}, [&](Vector2Int cell) {
    return std::pair(IsHiddenCell(cell), Distance(dog.CurrentPosition(), ToVector2(cell)));
  });
}

bool MapManager::IsLocationFree(ZoneMap& map, Vector2Int cell, bool ignoreDogDestinations) const {
  if (map.IsCellOccupied(cell, BlockingLevel::Furniture)) return false;
  if (ignoreDogDestinations) return true;
  const Vector2 place{static_cast<float>(cell.x), static_cast<float>(cell.y)};
  for (const auto& dog : _gameServerData.DogData.ActiveDogs)
    if (dog->DestinationPosition == place && dog->CurrentZoneActual() == map.ZoneID) return false;
  return true;
}

bool MapManager::IsFurnitureFree(int32_t instanceID, int32_t spot, std::string_view ignoredDogID) const {
  for (const auto& dog : _gameServerData.DogData.ActiveDogs)
    if (dog->FurnitureInstanceID == instanceID && dog->FurnitureSpot == spot && dog->ID != ignoredDogID) return false;
  return true;
}

void MapManager::GetFreeFurnitureSpot(Callback<const std::shared_ptr<FurnitureLocation>&, int32_t> onFound,
                                      FreeSeatSearch search) {
  GetZoneMap(search.ZoneID, {*this, [this, search, onFound = std::move(onFound)](ZoneMap& map) {
                               const Seat seat = ListExtensions::RandomItem(FindFreeSeats(map, search));
                               onFound(seat.Piece, seat.Spot);
                             }});
}

std::vector<MapManager::Seat> MapManager::FindFreeSeats(const ZoneMap& map, const FreeSeatSearch& search) const {
  std::vector<Seat> seats;
  for (const auto& piece : map.Furniture) {
    if (!piece->Definition || piece->Definition->MaxDogSize < search.MinDogSize) continue;
    for (int32_t spot = 0; spot < piece->Definition->DogSpots; ++spot)
      if (!IsHidden(map, *piece, spot)) seats.push_back({piece, spot});
  }
  const auto take = [&](int32_t instanceID, int32_t spot) {
    std::erase_if(seats, [&](const Seat& seat) { return seat.Piece->InstanceID == instanceID && seat.Spot == spot; });
  };
  for (const auto& dog : _gameServerData.DogData.ActiveDogs) {
    if (dog->ID == search.IgnoredDogID) continue;
    take(dog->FurnitureInstanceID, dog->FurnitureSpot);
    if (!search.IgnoreDogDestinations) take(dog->DestinationFurnitureInstanceID, dog->DestinationFurnitureSpot);
  }
  return seats;
}

// --- the world

Vector2 MapManager::GetWorldPosition(Vector2 cell) const {
  const Vector2 size = _constantsManager.Display.GridPixelSize();
  return {cell.x * size.x + cell.y * size.y, cell.y * size.y};
}
