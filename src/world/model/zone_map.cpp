/*
 * Holds one zone's furniture and wallpapers, finds pieces by ID, position or covered cell, and
 * tells which cells are taken. Searches for a piece go through the list in order and stop at the
 * first match. Questions about cells go to a cache that is built from this map at the first of
 * them and kept until the map is loaded anew.
 */
#include "world/model/zone_map.h"

#include <algorithm>

#include "world/model/zone_map_free_cell_cache.h"

// Both are defined here because the unique_ptr member needs the complete ZoneMapFreeCellCache to
// destroy it.
ZoneMap::ZoneMap() = default;
ZoneMap::~ZoneMap() = default;

// Other pieces stand here now.
void ZoneMap::AfterLoad() {
  // Makes the next GetZoneMap attach rows to the loaded pieces; without a cache the next question
  // about cells builds a new one.
  IsFurniturePopulated = false;
  _freeCellCache = nullptr;
}

template <class Predicate>
std::shared_ptr<FurnitureLocation> ZoneMap::FindFurniture(Predicate predicate) const {
  for (const auto& piece : Furniture)
    if (predicate(*piece)) return piece;
  return nullptr;
}

int32_t ZoneMap::GetNextFurnitureID() const {
  int32_t highest = 0;
  for (const auto& piece : Furniture) highest = std::max(highest, piece->InstanceID);
  // IDs 1, 2 and 5 give 6, and an empty zone gives 1, which keeps 0 free to mean no piece. Gaps
  // aren't filled, but the highest number comes back once its piece is gone.
  return highest + 1;
}

std::shared_ptr<FurnitureLocation> ZoneMap::AddFurnitureAtLocation(const std::string& furnitureID, Vector2Int position,
                                                                   Maybe<const FurnitureDefinition> row) {
  const auto piece = std::make_shared<FurnitureLocation>(GetNextFurnitureID(), furnitureID, position);
  // Set before the piece joins the list, so whoever hears of it there already sees its true size.
  piece->Definition = row;
  Furniture.Add(piece);
  return piece;
}

bool ZoneMap::RemoveFurnitureAtLocation(Vector2Int position, std::string_view expectedID) {
  const auto piece = FindFurniture([&](const FurnitureLocation& other) { return other.Position == position; });
  return piece && (expectedID.empty() || piece->FurnitureID == expectedID) && Furniture.Remove(piece);
}

void ZoneMap::RemoveFurnitureByInstanceID(int32_t instanceID) {
  if (const auto piece = GetFurnitureByInstanceID(instanceID)) Furniture.Remove(piece);
}

std::shared_ptr<FurnitureLocation> ZoneMap::GetFurnitureByInstanceID(int32_t instanceID) const {
  return FindFurniture([&](const FurnitureLocation& piece) { return piece.InstanceID == instanceID; });
}

std::shared_ptr<FurnitureLocation> ZoneMap::GetFurnitureAtLocation(Vector2Int cell) const {
  return FindFurniture([&](const FurnitureLocation& piece) { return piece.IsCellInLocation(cell); });
}

std::shared_ptr<ObservableStringPair> ZoneMap::GetWallpaper(std::string_view spotID, bool createIfMissing) {
  return Wallpapers.GetKeyValue(spotID, createIfMissing);
}

std::string ZoneMap::GetWallpaperID(std::string_view spotID) const { return Wallpapers.GetValue(spotID).value_or(""); }

void ZoneMap::SetWallpaper(std::string_view spotID, std::string furnitureID) {
  Wallpapers.SetValue(spotID, std::move(furnitureID));
}

bool ZoneMap::IsCellOccupied(Vector2Int cell, BlockingLevel level, int32_t ignoredInstanceID) {
  return BuildFreeCellCache().IsCellBlocked(cell, level, ignoredInstanceID);
}

std::vector<Vector2Int> ZoneMap::GetFreeCells(BlockingLevel level, int32_t ignoredInstanceID) {
  return BuildFreeCellCache().GetFreeCells(level, ignoredInstanceID);
}

ZoneMapFreeCellCache& ZoneMap::BuildFreeCellCache() {
  if (!_freeCellCache) _freeCellCache = std::make_unique<ZoneMapFreeCellCache>(*this);
  return *_freeCellCache;
}

bool ZoneMap::IsOutOfBounds(Vector2Int position) const {
  // Without a row there is no size to compare with, so each position counts as outside.
  if (!Definition) return true;
  const Vector2Int size = Definition->GridSize;
  return position.x < 0 || position.y < 0 || position.x > size.x || position.y > size.y;
}
