#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/core/run/lifetime.h"
#include "world/model/zone_map.h"

// Who stands on each cell of a zone, so that paths and dragged furniture needn't ask every piece. Cells outside
// the zone, its front rows and its blocked ranges are never free; rugs take none. It follows the pieces as they
// come, move and go. The first piece on a cell keeps it; others get it only by being moved or added after that
// one has gone.
class ZoneMapFreeCellCache : public Tracked {
 public:
  explicit ZoneMapFreeCellCache(ZoneMap& zoneMap);  // with all its rows

  // As if the ignored piece weren't there; 0: none is ignored.
  bool IsCellBlocked(Vector2Int cell, BlockingLevel level, int32_t ignoredInstanceID = 0) const;
  std::vector<Vector2Int> GetFreeCells(BlockingLevel level, int32_t ignoredInstanceID = 0) const;  // column by column

 private:
  static constexpr int32_t Free = 0, Blocked = -1;  // otherwise a piece's InstanceID

  bool Contains(Vector2Int cell) const { return cell.x >= 0 && cell.y >= 0 && cell.x < _size.x && cell.y < _size.y; }
  std::size_t IndexOf(Vector2Int cell) const { return static_cast<std::size_t>(cell.x * _size.y + cell.y); }
  void Block(const CellRange& range);
  void AddFurnitureToFreeCache(const std::shared_ptr<FurnitureLocation>& piece);
  void RemoveFurnitureFromFreeCache(const std::shared_ptr<FurnitureLocation>& piece);
  void Claim(const FurnitureLocation& piece);
  void Release(const FurnitureLocation& piece);
  void UpdateFurnitureInFreeCache(FurnitureLocation& piece, Vector2 position);

  Vector2Int _size;
  std::vector<int32_t> _owners;
};
