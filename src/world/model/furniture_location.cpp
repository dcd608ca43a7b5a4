/*
 * Attaches a piece's definition row and derives from position and grid size the cells that it
 * covers, the one where a dog gets on it and the one that it is sorted by. Without a row the size
 * is one cell, so these answers can change once the row is there.
 */
#include "world/model/furniture_location.h"

#include "content/tables/database_manager.h"
#include "engine/core/data/text.h"

void FurnitureLocation::AttachFurnitureDefinition(DatabaseManager& databaseManager,
                                                  Callback<FurnitureLocation&> onComplete) {
  if (Definition) return onComplete(*this);
  databaseManager.FurnitureDefinitions.GetItemAsync(FurnitureID,
                                                    {*this, [this, onComplete](Maybe<const FurnitureDefinition> row) {
                                                       Definition = row;
                                                       onComplete(*this);
                                                     }});
}

void FurnitureLocation::ChangePosition(Vector2Int position) {
  // Stored before the event, so a listener that reads the piece already finds it at the new place.
  Position = position;
  OnPositionChanged(*this, {static_cast<float>(position.x), static_cast<float>(position.y)});
}

Vector2Int FurnitureLocation::SortPosition() const { return {EntrancePosition().x, Position.y + GridSize().y - 1}; }

// The half is rounded down: at x = 4 a piece 3 wide is entered at 4 + 3 / 2 = 5, and so is one 2
// wide.
Vector2Int FurnitureLocation::EntrancePosition() const { return {Position.x + GridSize().x / 2, Position.y}; }

bool FurnitureLocation::IsCellInLocation(Vector2Int cell) const {
  const Vector2Int size = GridSize();
  return cell.x >= Position.x && cell.x < Position.x + size.x && cell.y >= Position.y && cell.y < Position.y + size.y;
}

std::vector<Vector2Int> FurnitureLocation::GetPositionCells() const {
  std::vector<Vector2Int> cells;
  const Vector2Int size = GridSize();
  for (int32_t x = 0; x < size.x; ++x)
    for (int32_t y = 0; y < size.y; ++y) cells.push_back({Position.x + x, Position.y + y});
  return cells;
}

std::string FurnitureLocation::ToString() const {
  return Format("FL({0}={1} @ {2})", {InstanceID, FurnitureID, PositionText()});
}

std::string FurnitureLocation::PositionText() const { return Format("({0}, {1})", {Position.x, Position.y}); }
