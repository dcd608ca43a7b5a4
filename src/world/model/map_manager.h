#pragma once
#include <cstdint>
#include <memory>
#include <optional>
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
  bool IsZoneLeftAligned() const;                        // its art is mirrored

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
  bool IsHiddenCell(Vector2Int cell) const {  // a dog there can't be stroked, for what stands before it
    return _cachedZoneMap && IsHidden(*_cachedZoneMap, cell);
  }
  bool IsHidden(const DogModel& dog) const;
  LocationValidity IsValidLocation(const FurnitureLocation& piece, BlockingLevel level);  // a rug: None
  bool IsFullyOutOfBounds(Vector2Int cell) const { return _cachedZoneMap->IsOutOfBounds(cell); }
  bool IsFullyOutOfBounds(const FurnitureLocation& piece) const { return IsFullyOutOfBounds(piece.Position); }
  bool IsPartiallyOutOfBounds(const FurnitureLocation& piece) const;
  bool IsValidLocation(Vector2Int cell) const { return !IsFullyOutOfBounds(cell); }

  // A dog may be on a free cell, or on one of the piece that it is on.
  void IsValidDogPosition(Vector2Int cell, const DogModel& dog, Callback<bool> onAnswer, std::string zoneID = {});
  static bool IsValidDogPosition(ZoneMap& map, Vector2Int cell, const DogModel& dog);
  bool IsValidDogPositionOnCachedMap(Vector2Int cell, const DogModel& dog);  // false and an error without a map

  // No furniture stands there, and no dog is on its way there.
  void IsLocationFree(Vector2Int cell, Callback<bool> onAnswer, bool ignoreDogDestinations = false,
                      std::string zoneID = {});
  bool IsInAnothersPlace(const DogModel& dog) const;  // on the floor, where a dog rests that came before it
  // The nearest free cell that no other dog has, in the open if there is one.
  std::optional<Vector2Int> FindRoomFor(const DogModel& dog);
  bool IsLocationFree(ZoneMap& map, Vector2Int cell, bool ignoreDogDestinations = false) const;

  // Seats. Dogs of all zones count as sitting on the piece with that instance ID.
  bool IsFurnitureFree(int32_t instanceID, int32_t spot, std::string_view ignoredDogID) const;
  struct FreeSeatSearch {
    std::string IgnoredDogID = {};
    float MinDogSize = 0;  // the piece's MaxDogSize must reach it
    bool IgnoreDogDestinations = false;
    std::string ZoneID = {};
  };
  // Any free seat as its piece and its spot; null and 0 when there is none.
  void GetFreeFurnitureSpot(Callback<const std::shared_ptr<FurnitureLocation>&, int32_t> onFound,
                            FreeSeatSearch search);

  // Any free cell, or (0, 0) and an error in the log when there is none.
  struct FreeSpotSearch {
    BlockingLevel Level = BlockingLevel::Furniture;
    std::optional<CellRange> Area = {};  // all but the edges, if none is given
    std::string ZoneID = {};
  };
  void GetFreeSpot(Callback<Vector2Int> onFound, FreeSpotSearch search);
  void GetFreeSpot(Callback<Vector2Int> onFound) { GetFreeSpot(std::move(onFound), {}); }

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
  bool IsHidden(const ZoneMap& map, Vector2Int cell) const;
  bool IsHidden(const ZoneMap& map, const FurnitureLocation& piece, int32_t spot) const;
  bool IsBehindFurniture(const ZoneMap& map, Vector2Int cell, const Rect& part) const;
  bool HasDog(const ZoneMap& map, Vector2Int cell, Maybe<const DogModel> ignoredDog = nullptr) const;  // or awaits one
  Vector2Int FindFreeSpot(ZoneMap& map, const FreeSpotSearch& search);
  struct Seat {
    std::shared_ptr<FurnitureLocation> Piece;
    int32_t Spot = 0;
  };
  std::vector<Seat> FindFreeSeats(const ZoneMap& map, const FreeSeatSearch& search) const;
  void HandleFurnitureAdded(const std::shared_ptr<FurnitureLocation>& piece);
  void HandleFurnitureRemoved(const std::shared_ptr<FurnitureLocation>& piece);

  GameServerData& _gameServerData;
  const ConstantsManager& _constantsManager;
  DatabaseManager& _databaseManager;
  Handle<ZoneMap> _cachedZoneMap;
};
