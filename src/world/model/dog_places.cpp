/*
 * Decides where a dog can be seen, stand, sit or have its crate. Order from front to back is
 * judged on the grid, but cover in world coordinates, from the pictures in FurnitureLooks and a
 * rectangle behind each resting dog. The searches gather free places and then drop or rank them by
 * these tests and by the company of other dogs. Methods with a callback ask MapManager for a
 * zone's map; PlaceCrate and FindRoomFor use the cached map and need one to be there. Only
 * PlaceCrate changes a dog.
 */
#include "world/model/dog_places.h"

#include <algorithm>
#include <cstdlib>

#include "app/state/game_server_data.h"
#include "engine/core/log/log.h"
#include "utility/collections/list_extensions.h"
#include "utility/values/math_extensions.h"
#include "world/model/furniture_looks.h"
#include "world/model/map_manager.h"

using MathExtensions::ToVector2;

namespace {

// A dog with any velocity at all doesn't count as resting, nor does one that isn't in the world
// yet.
bool Rests(const DogModel& dog) { return dog.UnlockState == DogUnlockStates::InWorld && dog.Velocity() == Vector2(); }
// A lower row is nearer the front, and within a row the higher column is: (3, 1) stands before (9,
// 2), and (5, 2) before (3, 2). Equal cells give false, so nothing stands before itself.
bool StandsBefore(Vector2Int at, Vector2Int cell) { return at.y < cell.y || (at.y == cell.y && at.x > cell.x); }

constexpr float BackHeight = 70, HeadHeight = 110;  // of a dog, in the world
constexpr float BubbleWidth = 160;

// Whoever rests here behind a dog, seen from its place, is for the greater part covered by it or its bubble.
constexpr Rect BehindDog{-20, -50, 160, 300};

// A crate needs these cells, and a dog on those is before it or behind it.
constexpr Vector2Int CrateSize{4, 2};
// Both ends belong to the range: a crate at (10, 5) takes columns 10 to 13 and rows 5 to 6, eight
// cells.
CellRange CellsOfCrate(Vector2Int at) { return {at, {at.x + CrateSize.x - 1, at.y + CrateSize.y - 1}}; }
// For a crate at (10, 5) this is columns 9 to 13 and rows 5 to 9: its own cells, one column to the
// left and three rows behind.
CellRange CellsAroundCrate(Vector2Int at) { return {{at.x - 1, at.y}, {at.x + 3, at.y + 4}}; }

}  // namespace

DogPlaces::DogPlaces(Container& container)
    : _gameServerData(container.Get<GameServerData>()),
      _mapManager(container.Get<MapManager>()),
      _furnitureLooks(container.Get<FurnitureLooks>()) {}

// --- in the open

bool DogPlaces::IsHidden(const DogModel& dog) const {
  // A dog whose piece isn't found on the cached map is judged by its cell, like one on the floor.
  const auto piece = dog.IsOnFurniture() ? _mapManager.GetFurnitureOnCachedMap(dog.FurnitureInstanceID) : nullptr;
  return piece ? IsHidden(*_mapManager.CachedZoneMap(), piece, dog.FurnitureSpot)
               : IsHiddenCell(dog.CurrentGridPosition());
}

bool DogPlaces::IsHiddenCell(Vector2Int cell) const {
  const Handle<const ZoneMap> map = _mapManager.CachedZoneMap();
  // Without a cached map nothing counts as hidden.
  return map && IsHidden(*map, cell);
}

bool DogPlaces::IsHidden(const ZoneMap& map, Vector2Int cell) const {
  return IsBehindFurniture(map, cell) || IsBehindDog(map, cell, _mapManager.GetWorldPosition(cell.x, cell.y));
}

bool DogPlaces::IsBehindFurniture(const ZoneMap& map, Vector2Int cell) const {
  const auto holds = [cell](const CellRange& range) { return range.Contains(cell); };
  // Cells that the zone's row lists as hidden need no look at the furniture.
  if (map.Definition && std::ranges::any_of(map.Definition->HiddenCells, holds)) return true;
  // The part tested is a strip one unit high at the height of the back. For a corner at (300, 200)
  // it starts at (300, 270) and runs to the right, so that it takes in both standing places.
  const Vector2 corner = _mapManager.GetWorldPosition(cell.x, cell.y);
  // A dog stands at the corner after a walk, and in the middle when the zone opens.
  return IsBehindFurniture(map, cell, {corner.x, corner.y + BackHeight, _mapManager.GetWorldPosition(1, 1).x / 2, 1});
}

// On a seat it is enough that the head looks over what stands before it.
bool DogPlaces::IsHidden(const ZoneMap& map, const std::shared_ptr<FurnitureLocation>& piece, int32_t spot) const {
  const std::optional<Vector2> seat = PlaceOfSeat(piece, spot);
  // The piece's sort position decides what is in front, not the dog's own cell. An unknown seat
  // counts as not hidden.
  return seat && (IsBehindFurniture(map, piece->SortPosition(), {seat->x, seat->y + HeadHeight, 1, 1}) ||
                  IsBehindDog(map, piece->SortPosition(), *seat));
}

bool DogPlaces::IsBehindDog(const ZoneMap& map, Vector2Int cell, Vector2 place) const {
  return std::ranges::any_of(_gameServerData.DogData.ActiveDogs, [&](const auto& dog) {
    // Only resting dogs of the same zone cover anything. The dog being asked about needs no
    // exception: its own cell, or its own piece, doesn't stand before itself.
    if (!Rests(*dog) || dog->CurrentZoneActual() != map.ZoneID) return false;
    const auto piece = map.GetFurnitureByInstanceID(dog->FurnitureInstanceID);
    const std::optional<Vector2> seat = piece ? PlaceOfSeat(piece, dog->FurnitureSpot) : std::nullopt;
    // A seated dog is measured from its seat; one on the floor, or whose seat is unknown, from its
    // position.
    const Vector2 other = seat.value_or(_mapManager.GetWorldPosition(dog->CurrentPosition()));
    // Both must hold: the other dog is nearer the front, and the offset from it lies in BehindDog.
    // An offset of (100, 200) does, while (150, 200) is past the right edge at 140.
    return StandsBefore(piece ? piece->SortPosition() : dog->CurrentGridPosition(), cell) &&
           BehindDog.Contains(place - other);
  });
}

std::optional<Vector2> DogPlaces::PlaceOfSeat(const std::shared_ptr<FurnitureLocation>& piece, int32_t spot) const {
  const auto look = _furnitureLooks.Find(piece);
  // With three seats, spots 0 to 2 are valid; a piece without a look has no known seats.
  if (!look || spot < 0 || spot >= std::ssize(look->Seats)) return std::nullopt;
  return _mapManager.GetWorldPosition(ToVector2(piece->Position)) + look->Seats[spot];
}

bool DogPlaces::IsBehindFurniture(const ZoneMap& map, Vector2Int cell, const Rect& part) const {
  return std::ranges::any_of(map.Furniture, [&](const auto& piece) {
    // Rugs lie flat and cover nobody, and a piece without a definition can't be judged.
    if (!StandsBefore(piece->SortPosition(), cell) || !piece->Definition || piece->Definition->IsRug()) return false;
    if (piece->RestingPosition) return false;  // carried past a sleeping dog, it wakes nobody
    const auto look = _furnitureLooks.Find(piece);
    if (!look) return false;
    const Vector2 place = _mapManager.GetWorldPosition(ToVector2(piece->Position));
    // The picture's corner is relative to the piece, so it is moved to the piece's place before
    // the two are compared.
    const Rect& picture = look->Picture;
    return part.Overlaps({place.x + picture.x, place.y + picture.y, picture.width, picture.height});
  });
}

// --- among the others

DogPlaces::Company DogPlaces::CompanyAt(std::string_view zoneID, Vector2Int cell,
                                        Maybe<const DogModel> ignoredDog) const {
  // Measured between world positions, not in cells: at a distance of 159 the bubbles would be too
  // close, at 160 they no longer are.
  const auto isBeside = [&, place = _mapManager.GetWorldPosition(cell.x, cell.y)](Vector2 other) {
    return Distance(_mapManager.GetWorldPosition(other), place) < BubbleWidth;
  };
  const auto companyOf = [&](const DogModel& dog) {
    // The tests run from the strongest answer to the weakest, so a cell around a crate is reported
    // as Crate even when it is also the dog's own. A destination counts like a place already
    // taken.
    const Vector2Int at = dog.CurrentGridPosition();
    if (dog.UnlockState == DogUnlockStates::InCrate && CellsAroundCrate(at).Contains(cell)) return Company::Crate;
    if (at == cell || dog.DestinationPosition == ToVector2(cell)) return Company::Here;
    return isBeside(dog.CurrentPosition()) || isBeside(dog.DestinationPosition) ? Company::Beside : Company::None;
  };
  Company closest = Company::None;
  for (const auto& dog : _gameServerData.DogData.ActiveDogs)
    if (dog.get() != ignoredDog.Get() && dog->CurrentZoneActual() == zoneID)
      closest = std::max(closest, companyOf(*dog));
  // The maximum over all dogs is the closest company only as long as the enum's values rise from
  // None through Beside and Here to Crate.
  return closest;
}

bool DogPlaces::IsInAnothersPlace(const DogModel& dog) const {
  const std::string& zoneID = dog.CurrentZoneActual();
  const Vector2Int cell = dog.CurrentGridPosition();
  if (dog.IsOnFurniture()) return false;
  // The dog itself is ignored, or it would count as its own company.
  if (CompanyAt(zoneID, cell, &dog) == Company::Crate) return true;
  for (const auto& other : _gameServerData.DogData.ActiveDogs) {
    // Only dogs earlier in the list count, so that two in one cell don't both give way. If A comes
    // before B, A stops here at once and may stay, while B finds A and is in another's place.
    if (other.get() == &dog) break;
    if (Rests(*other) && !other->IsOnFurniture() && other->CurrentZoneActual() == zoneID &&
        other->CurrentGridPosition() == cell)
      return true;
  }
  return false;
}

void DogPlaces::PlaceCrate(DogModel& dog) const {
  std::vector<Vector2Int> cells = _mapManager.GetFreeCells(BlockingLevel::Furniture);
  // Cells that can't be seen, or that belong to another crate's surroundings, are of no use for
  // this one.
  std::erase_if(cells, [&, map = _mapManager.CachedZoneMap()](Vector2Int at) {
    return IsBehindFurniture(*map, at) || CompanyAt(dog.CurrentZoneActual(), at, &dog) == Company::Crate;
  });
  // A copy, because the full list of cells is still needed to check each corner while corners are
  // being removed.
  std::vector<Vector2Int> corners = cells;
  std::erase_if(corners, [&](Vector2Int corner) {
    const auto isNeeded = [crate = CellsOfCrate(corner)](Vector2Int at) { return crate.Contains(at); };
    // A corner must be in CrateCell's row and have all eight of its crate's cells in the list. If
    // even one is taken, the count is 7 and the corner goes.
    return corner.y != CrateCell.y || std::ranges::count_if(cells, isNeeded) < CrateSize.x * CrateSize.y;
  });
  const auto aside = [](Vector2Int at) { return std::abs(at.x - CrateCell.x); };
  // Takes the corner with the fewest columns between it and CrateCell. When none is left,
  // CrateCell itself is used without regard to what stands there.
  dog.SetCurrentGridPosition(corners.empty() ? CrateCell : *std::ranges::min_element(corners, {}, aside));
}

std::optional<Vector2Int> DogPlaces::FindRoomFor(const DogModel& dog) const {
  const ZoneMap& map = *_mapManager.CachedZoneMap();
  std::vector<Vector2Int> cells = _mapManager.GetFreeCells(BlockingLevel::Furniture);
  // Drops cells where another dog stands or is heading, and those around a crate; a cell merely
  // beside a dog stays.
  std::erase_if(cells, [&](Vector2Int at) { return CompanyAt(map.ZoneID, at, &dog) >= Company::Here; });
  if (cells.empty()) return std::nullopt;
  // The tuple is compared from left to right: a visible cell beats a hidden one however near, then
  // no company beats a neighbour, and distance only breaks ties.
  return *std::ranges::min_element(cells, {}, [&](Vector2Int at) {
    return std::tuple(IsHidden(map, at), CompanyAt(map.ZoneID, at, &dog),
                      Distance(dog.CurrentPosition(), ToVector2(at)));
  });
}

void DogPlaces::IsLocationFree(Vector2Int cell, Callback<bool> onAnswer, bool ignoreDogDestinations,
                               std::string zoneID) {
  _mapManager.GetZoneMap(std::move(zoneID), {*this, [=, this](ZoneMap& map) {
                                               onAnswer(IsLocationFree(map, cell, ignoreDogDestinations));
                                             }});
}

bool DogPlaces::IsLocationFree(ZoneMap& map, Vector2Int cell, bool ignoreDogDestinations) const {
  const auto isComing = [&](const auto& dog) {
    // The zone is compared as well, since the same cell numbers occur in other zones.
    return dog->DestinationPosition == ToVector2(cell) && dog->CurrentZoneActual() == map.ZoneID;
  };
  return !map.IsCellOccupied(cell, BlockingLevel::Furniture) &&
         (ignoreDogDestinations || std::ranges::none_of(_gameServerData.DogData.ActiveDogs, isComing));
}

// --- any free cell

void DogPlaces::GetFreeSpot(Callback<Vector2Int> onFound, FreeSpotSearch search) {
  _mapManager.GetZoneMap(search.ZoneID, {*this, [this, search, onFound = std::move(onFound)](ZoneMap& map) {
                                           onFound(FindFreeSpot(map, search));
                                         }});
}

Vector2Int DogPlaces::FindFreeSpot(ZoneMap& map, const FreeSpotSearch& search) const {
  if (!map.Definition) {
    // Without a definition there is no grid size to search in, so the caller still gets an answer,
    // cell (0, 0).
    Log::Error("Unable to find ZoneMap for Zone:" + map.ZoneID + ".  Returning Zero,Zero!");
    return {};
  }
  const Vector2Int size = map.Definition->GridSize;
  // By default the first column, the first two rows and anything past the grid are left out: a
  // grid of 10 by 8 gives columns 1 to 9 and rows 2 to 7.
  const CellRange area = search.Area.value_or(CellRange{{1, 2}, {size.x - 1, size.y - 1}});
  std::vector<Vector2Int> cells = map.GetFreeCells(search.Level);
  std::erase_if(cells, [&](Vector2Int at) { return !area.Contains(at); });
  if (search.Level == BlockingLevel::Rugs)  // they take no cells, so the map is asked
    for (const auto& piece : map.Furniture)
      if (piece->Definition && piece->Definition->IsRug())
        std::erase_if(cells, [&](Vector2Int at) { return piece->IsCellInLocation(at); });
  if (cells.empty()) Log::Error("Unable to find any free cells in Zone");
  // Removes the bad cells only if a good one remains. Of five cells with two bad ones three are
  // kept, but if all five are bad they all stay. An empty list stays as it is.
  const auto avoid = [&cells](const auto& isBad) {
    if (!std::ranges::all_of(cells, isBad)) std::erase_if(cells, isBad);
  };
  // The earlier a test comes, the more it weighs, because later ones choose only among what it
  // left. Being seen therefore comes before having room.
  avoid([&](Vector2Int at) { return IsHidden(map, at); });
  // The first round removes cells that are taken or around a crate, the second those beside a dog.
  // In a crowded zone the second may remove nothing, yet the taken cells are already gone.
  for (const Company company : {Company::Here, Company::Beside})
    avoid([&](Vector2Int at) { return CompanyAt(map.ZoneID, at) >= company; });
  return ListExtensions::RandomItem(cells);
}

// --- seats

bool DogPlaces::IsFurnitureFree(int32_t instanceID, int32_t spot, std::string_view ignoredDogID,
                                bool ignoreDogDestinations) const {
  return std::ranges::none_of(_gameServerData.DogData.ActiveDogs, [&](const auto& dog) {
    // Piece and spot must both match, so a dog on spot 0 leaves spot 1 of the same piece free.
    const bool sits = dog->FurnitureInstanceID == instanceID && dog->FurnitureSpot == spot;
    const bool isComing = dog->DestinationFurnitureInstanceID == instanceID && dog->DestinationFurnitureSpot == spot;
    // The flag only concerns dogs on their way; one that already sits there still blocks the seat,
    // unless it is the ignored dog.
    return dog->ID != ignoredDogID && (sits || (isComing && !ignoreDogDestinations));
  });
}

void DogPlaces::GetFreeFurnitureSpot(Callback<const std::shared_ptr<FurnitureLocation>&, int32_t> onFound,
                                     FreeSeatSearch search) {
  _mapManager.GetZoneMap(search.ZoneID, {*this, [this, search, onFound = std::move(onFound)](ZoneMap& map) {
                                           // Picks among single seats, not pieces, so a piece with
                                           // two free seats is twice as likely as one with a
                                           // single seat if the choice is even.
                                           const Seat seat = ListExtensions::RandomItem(FindFreeSeats(map, search));
                                           onFound(seat.Piece, seat.Spot);
                                         }});
}

std::vector<DogPlaces::Seat> DogPlaces::FindFreeSeats(const ZoneMap& map, const FreeSeatSearch& search) const {
  std::vector<Seat> seats;
  for (const auto& piece : map.Furniture) {
    // Skips pieces whose largest permitted dog is smaller than the size asked for; an equal size
    // is enough.
    if (!piece->Definition || piece->Definition->MaxDogSize < search.MinDogSize) continue;
    // Hidden seats are left out entirely here, whereas FindFreeSpot keeps hidden cells when it has
    // no others.
    for (int32_t spot = 0; spot < piece->Definition->DogSpots; ++spot)
      if (!IsHidden(map, piece, spot) &&
          IsFurnitureFree(piece->InstanceID, spot, search.IgnoredDogID, search.IgnoreDogDestinations))
        seats.push_back({piece, spot});
  }
  return seats;
}
