#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"
#include "world/model/zone_map.h"

class ConstantsManager;
class DatabaseManager;
class DogModel;
class GameServerData;

// The way to the saved zones: opens their maps, places furniture and knows what it blocks.
//
//   _mapManager.GetCurrentZoneMap({*this, [this](ZoneMap& map) { Furnish(map); }});
//
// One map is at hand at a time, that of the zone last asked for. Questions that answer at once, and the events,
// are about that one. Once the tables are loaded callbacks are called inside the call. An empty zone ID means
// the zone that the player is in.
class MapManager : public Tracked {
 public:
  static constexpr std::string_view INITIAL_ZONE_ID = "ZONE_INDOOR_UNPACKING";  // of a new game
  enum class LocationValidity : int32_t { Valid, Blocked, PartiallyOutOfBounds, FullyOutOfBounds };

  explicit MapManager(Container& container);

  const std::string& GetCurrentZoneID();
  void GetZoneMap(std::string zoneID, Callback<ZoneMap&> onLoaded);  // made when the zone has never been open
  void GetCurrentZoneMap(Callback<ZoneMap&> onLoaded) { GetZoneMap({}, std::move(onLoaded)); }
  void LoadZoneDetailDimensions(Callback<> onComplete);                   // so that there is a map at hand
  Handle<const ZoneMap> CachedZoneMap() const { return _cachedZoneMap; }  // null before the first
  bool CheckZoneDefinitionCache() const;                                  // whether there is; logs an error if not
  bool IsZoneLeftAligned() const;                                         // its art is mirrored

  // Each change queues a save. What is taken away isn't given back to the player here.
  void AddFurnitureAtLocation(std::string zoneID, std::string furnitureID, Vector2Int position,
                              Callback<const std::shared_ptr<FurnitureLocation>&> onAdded = {});
  void RemoveFurnitureAtLocation(std::string zoneID, Vector2Int position);
  void RemoveFurnitureByInstanceID(std::string zoneID, int32_t instanceID);
  void GetFurnitureByInstanceID(int32_t instanceID,
                                Callback<const std::shared_ptr<FurnitureLocation>&> onFound);  // or null
  std::shared_ptr<FurnitureLocation> GetFurnitureOnCachedMap(int32_t instanceID) const {       // likewise
    return _cachedZoneMap->GetFurnitureByInstanceID(instanceID);
  }
  Event<const std::shared_ptr<FurnitureLocation>&> OnFurnitureAdded, OnFurnitureRemoved;

  bool IsBlockedCell(Vector2Int cell, BlockingLevel level, int32_t ignoredInstanceID = 0);
  bool IsBlockedCell(Vector2Int cell, BlockingLevel level, Maybe<const DogModel> dog);  // not by what the dog is on
  std::vector<Vector2Int> GetFreeCells(BlockingLevel level, int32_t ignoredInstanceID = 0);
  LocationValidity IsValidLocation(const FurnitureLocation& piece, BlockingLevel level);  // a rug: None
  bool IsFullyOutOfBounds(Vector2Int cell) const { return _cachedZoneMap->IsOutOfBounds(cell); }
  bool IsFullyOutOfBounds(const FurnitureLocation& piece) const { return IsFullyOutOfBounds(piece.Position); }
  bool IsPartiallyOutOfBounds(const FurnitureLocation& piece) const;
  bool IsValidLocation(Vector2Int cell) const { return !IsFullyOutOfBounds(cell); }

  // A dog may be on a free cell, or on one of the piece that it is on.
  void IsValidDogPosition(Vector2Int cell, const DogModel& dog, Callback<bool> onAnswer, std::string zoneID = {});
  static bool IsValidDogPosition(ZoneMap& map, Vector2Int cell, const DogModel& dog);
  bool IsValidDogPositionOnCachedMap(Vector2Int cell, const DogModel& dog);  // false and an error without a map

  Vector2 GetWorldPosition(Vector2 cell) const;  // of its front left corner
  Vector2 GetWorldPosition(int32_t x, int32_t y) const {
    return GetWorldPosition({static_cast<float>(x), static_cast<float>(y)});
  }

  std::string ToString() const;

 private:
  void Cache(ZoneMap& zoneMap);
  void LeaveLostZones();
  ZoneMap& FindOrMake(const std::string& zoneID);
  void PopulateFurniture(const Handle<ZoneMap>& map, const Callback<ZoneMap&>& onLoaded);
  void HandleFurnitureAdded(const std::shared_ptr<FurnitureLocation>& piece);
  void HandleFurnitureRemoved(const std::shared_ptr<FurnitureLocation>& piece);

  GameServerData& _gameServerData;
  const ConstantsManager& _constantsManager;
  DatabaseManager& _databaseManager;
  Handle<ZoneMap> _cachedZoneMap;
};
