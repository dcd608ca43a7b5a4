#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/callback.h"
#include "engine/core/container.h"
#include "world/model/zone_map_free_cell_cache.h"

class ConstantsManager;
class DatabaseManager;
class GameServerData;

// The way to the saved zones: opens their maps, places furniture and finds free cells.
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
  void LoadZoneDetailDimensions(Callback<> onComplete);  // so that there is a map at hand
  bool CheckZoneDefinitionCache() const;                 // whether there is; logs an error if not
  bool IsZoneLeftAligned() const { return _cachedZoneMap->Definition->IsAlignedLeft; }  // its art is mirrored

  // Each change queues a save. What is taken away isn't given back to the player here.
  void AddFurnitureAtLocation(std::string zoneID, std::string furnitureID, Vector2Int position,
                              Callback<const std::shared_ptr<FurnitureLocation>&> onAdded = {});
  void RemoveFurnitureAtLocation(std::string zoneID, Vector2Int position);
  void RemoveFurnitureByInstanceID(std::string zoneID, int32_t instanceID);
  Event<const std::shared_ptr<FurnitureLocation>&> OnFurnitureAdded, OnFurnitureRemoved;

  bool IsBlockedCell(Vector2Int cell, BlockingLevel level, int32_t ignoredInstanceID = 0);
  std::vector<Vector2Int> GetFreeCells(BlockingLevel level, int32_t ignoredInstanceID = 0);
  LocationValidity IsValidLocation(const FurnitureLocation& piece, BlockingLevel level);  // a rug: None
  bool IsFullyOutOfBounds(Vector2Int cell) const { return _cachedZoneMap->IsOutOfBounds(cell); }

  // Any free cell, or (0, 0) and an error in the log when there is none.
  struct FreeSpotSearch {
    BlockingLevel Level = BlockingLevel::Furniture;
    std::optional<CellRange> Area = {};  // all but the edges, if none is given
    std::string ZoneID = {};
  };
  void GetFreeSpot(Callback<Vector2Int> onFound, FreeSpotSearch search);
  void GetFreeSpot(Callback<Vector2Int> onFound) { GetFreeSpot(std::move(onFound), {}); }

  Vector2 GetWorldPosition(Vector2 cell) const;  // of its front left corner

 private:
  void Cache(ZoneMap& zoneMap);
  ZoneMap& FindOrMake(const std::string& zoneID);
  void PopulateFurniture(const Handle<ZoneMap>& map, const Callback<ZoneMap&>& onLoaded);
  Vector2Int FindFreeSpot(const ZoneMap& map, const FreeSpotSearch& search);
  ZoneMapFreeCellCache& FreeCells();
  void HandleFurnitureAdded(const std::shared_ptr<FurnitureLocation>& piece);
  void HandleFurnitureRemoved(const std::shared_ptr<FurnitureLocation>& piece);

  GameServerData& _gameServerData;
  const ConstantsManager& _constantsManager;
  DatabaseManager& _databaseManager;
  Handle<ZoneMap> _cachedZoneMap;
  std::unique_ptr<ZoneMapFreeCellCache> _freeCells;  // from the first question on
};
