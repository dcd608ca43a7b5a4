/*
 * Keeps one owner number per grid cell, so that asking whether a cell is free is a single lookup.
 * The constructor marks the permanently blocked cells first and then lets the furniture claim what
 * is left, so a piece can't take a blocked cell. After that, the events of the zone map and of the
 * pieces keep the grid current through Claim and Release.
 */
#include "world/model/zone_map_free_cell_cache.h"

#include <algorithm>

#include "engine/core/data/text.h"
#include "engine/core/log/log.h"

ZoneMapFreeCellCache::ZoneMapFreeCellCache(ZoneMap& zoneMap)
    : _size(zoneMap.Definition ? zoneMap.Definition->GridSize : Vector2Int()),
      _owners(static_cast<std::size_t>(_size.x * _size.y), Free) {
  // Without a definition no events are subscribed either, so later pieces go unnoticed.
  if (!zoneMap.Definition) return;
  // Ranges include their end, hence the subtraction of 1.
  Block({{0, 0}, {_size.x - 1, ZoneMap::BOTTOM_BLOCKED_CELLS - 1}});
  for (const CellRange& range : zoneMap.Definition->BlockedCells) Block(range);
  for (const auto& piece : zoneMap.Furniture) AddFurnitureToFreeCache(piece);
  zoneMap.Furniture.OnItemAdded.Add<&ZoneMapFreeCellCache::AddFurnitureToFreeCache>(*this);
  zoneMap.Furniture.OnItemRemoved.Add<&ZoneMapFreeCellCache::RemoveFurnitureFromFreeCache>(*this);
}

void ZoneMapFreeCellCache::Block(const CellRange& range) {
  for (int32_t x = range.BlockStart.x; x <= range.BlockEnd.x; ++x)
    for (int32_t y = range.BlockStart.y; y <= range.BlockEnd.y; ++y)
      if (Contains({x, y})) _owners[IndexOf({x, y})] = Blocked;
}

bool ZoneMapFreeCellCache::IsCellBlocked(Vector2Int cell, BlockingLevel level, int32_t ignoredInstanceID) const {
  if (!Contains(cell)) return true;
  const int32_t owner = _owners[IndexOf(cell)];
  // Blocked cells stay so at any level and for any ignored piece. With owner 7, a level other than
  // None blocks the cell, unless 7 is the ignored ID.
  return owner == Blocked || (owner != Free && level != BlockingLevel::None && owner != ignoredInstanceID);
}

std::vector<Vector2Int> ZoneMapFreeCellCache::GetFreeCells(BlockingLevel level, int32_t ignoredInstanceID) const {
  std::vector<Vector2Int> cells;
  for (int32_t x = 0; x < _size.x; ++x)
    for (int32_t y = 0; y < _size.y; ++y)
      if (!IsCellBlocked({x, y}, level, ignoredInstanceID)) cells.push_back({x, y});
  return cells;
}

void ZoneMapFreeCellCache::AddFurnitureToFreeCache(const std::shared_ptr<FurnitureLocation>& piece) {
  if (!piece->Definition)
    return Log::Warning(Format("FurnitureDefinition of {0} is NULL. Ignoring", {piece->ToString()}));
  piece->OnPositionChanged.Add<&ZoneMapFreeCellCache::UpdateFurnitureInFreeCache>(*this);
  Claim(*piece);
}

void ZoneMapFreeCellCache::RemoveFurnitureFromFreeCache(const std::shared_ptr<FurnitureLocation>& piece) {
  Release(*piece);
  piece->OnPositionChanged.Remove<&ZoneMapFreeCellCache::UpdateFurnitureInFreeCache>(*this);
}

void ZoneMapFreeCellCache::UpdateFurnitureInFreeCache(FurnitureLocation& piece, Vector2) {
  // Claiming first would be undone by Release, which frees all cells with this ID.
  Release(piece);
  Claim(piece);
}

void ZoneMapFreeCellCache::Claim(const FurnitureLocation& piece) {
  if (piece.Definition->IsRug()) return;
  for (const Vector2Int cell : piece.GetPositionCells())
    if (Contains(cell) && _owners[IndexOf(cell)] == Free) _owners[IndexOf(cell)] = piece.InstanceID;
}

void ZoneMapFreeCellCache::Release(const FurnitureLocation& piece) {
  // Searches by ID, not by position, as the piece may already have moved; this costs a pass over
  // the whole grid.
  std::ranges::replace(_owners, piece.InstanceID, static_cast<int32_t>(Free));
}
