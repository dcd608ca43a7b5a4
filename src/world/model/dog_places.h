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

class DogModel;
class FurnitureLooks;
class GameServerData;
class MapManager;

// Where dogs may be: on a cell or a seat that no other has, and where the player can see and stroke them.
//
//   _dogPlaces.GetFreeSpot({*this, [this](Vector2Int cell) { WalkTo(cell); }});
//
// An empty zone ID means the zone that the player is in.
class DogPlaces : public Tracked {
 public:
  explicit DogPlaces(Container& container);

  bool IsHidden(const DogModel& dog) const;           // it can't be stroked, for what stands before it
  bool IsHiddenCell(Vector2Int cell) const;           // likewise a dog that stood there
  bool IsInAnothersPlace(const DogModel& dog) const;  // on the floor, where a dog rests that came before it
  // The nearest free cell that no other dog has, in the open and with room around it if there is one.
  std::optional<Vector2Int> FindRoomFor(const DogModel& dog) const;

  // A newcomer's crate stands in the front rows, beside the furniture there and not behind it. Its place is that of its
  // dog, and all others keep away from it.
  static constexpr Vector2Int CrateCell{2, 4};  // where nothing is in the way
  void PlaceCrate(DogModel& dog) const;

  // No furniture stands there, and no dog is on its way there.
  void IsLocationFree(Vector2Int cell, Callback<bool> onAnswer, bool ignoreDogDestinations = false,
                      std::string zoneID = {});
  bool IsLocationFree(ZoneMap& map, Vector2Int cell, bool ignoreDogDestinations = false) const;

  // Any free cell, or (0, 0) and an error in the log when there is none.
  struct FreeSpotSearch {
    BlockingLevel Level = BlockingLevel::Furniture;
    std::optional<CellRange> Area = {};  // all but the edges, if none is given
    std::string ZoneID = {};
  };
  void GetFreeSpot(Callback<Vector2Int> onFound, FreeSpotSearch search);
  void GetFreeSpot(Callback<Vector2Int> onFound) { GetFreeSpot(std::move(onFound), {}); }

  // Seats. Dogs of all zones count as sitting on the piece with that instance ID.
  bool IsFurnitureFree(int32_t instanceID, int32_t spot, std::string_view ignoredDogID,
                       bool ignoreDogDestinations = true) const;
  struct FreeSeatSearch {
    std::string IgnoredDogID = {};
    float MinDogSize = 0;  // the piece's MaxDogSize must reach it
    bool IgnoreDogDestinations = false;
    std::string ZoneID = {};
  };
  // Any free seat as its piece and its spot; null and 0 when there is none.
  void GetFreeFurnitureSpot(Callback<const std::shared_ptr<FurnitureLocation>&, int32_t> onFound,
                            FreeSeatSearch search);

 private:
  std::optional<Vector2> PlaceOfSeat(const std::shared_ptr<FurnitureLocation>& piece, int32_t spot) const;
  bool IsHidden(const ZoneMap& map, Vector2Int cell) const;
  bool IsHidden(const ZoneMap& map, const std::shared_ptr<FurnitureLocation>& piece, int32_t spot) const;
  bool IsBehindDog(const ZoneMap& map, Vector2Int cell, Vector2 place) const;
  bool IsBehindFurniture(const ZoneMap& map, Vector2Int cell) const;
  bool IsBehindFurniture(const ZoneMap& map, Vector2Int cell, const Rect& part) const;
  // How close the other dogs come to a cell. Beside one their bubbles would lie over each other; of two on it only one
  // could be fed.
  enum class Company { None, Beside, Here, Crate };
  Company CompanyAt(std::string_view zoneID, Vector2Int cell, Maybe<const DogModel> ignoredDog = nullptr) const;
  Vector2Int FindFreeSpot(ZoneMap& map, const FreeSpotSearch& search) const;
  struct Seat {
    std::shared_ptr<FurnitureLocation> Piece;
    int32_t Spot = 0;
  };
  std::vector<Seat> FindFreeSeats(const ZoneMap& map, const FreeSeatSearch& search) const;

  const GameServerData& _gameServerData;
  MapManager& _mapManager;
  const FurnitureLooks& _furnitureLooks;
};
