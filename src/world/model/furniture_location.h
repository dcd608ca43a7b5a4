#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "content/rows/world/furniture_definition.h"
#include "content/tables/database_table.h"
#include "engine/core/run/event.h"

class DatabaseManager;

// One piece of furniture where it stands. It covers the cells from its position to the right and to the back.
class FurnitureLocation : public Tracked, public IDBPopulator<FurnitureDefinition> {
 public:
  struct Cell : Vector2Int {  // stored as {"x", "y"}
    Cell() = default;
    Cell(Vector2Int cell) : Vector2Int(cell) {}
    DESCRIBE(x, y)
  };

  FurnitureLocation() = default;  // to be read
  FurnitureLocation(int32_t instanceID, std::string furnitureID, Vector2Int position)
      : InstanceID(instanceID), FurnitureID(std::move(furnitureID)), Position(position) {}

  int32_t InstanceID = 0;  // in its zone, from 1
  std::string FurnitureID;
  Cell Position;  // the front left cell
  bool IsLit = false;
  // While the player holds it: what a save has for its position, as it may be over a place where it can't stand.
  std::optional<Vector2Int> RestingPosition;
  Maybe<const FurnitureDefinition> Definition;  // once it is attached

  // Calls back inside the call once the table is loaded; the row stays missing when the ID has none.
  void AttachFurnitureDefinition(DatabaseManager& databaseManager, Callback<FurnitureLocation&> onComplete);
  void ChangePosition(Vector2Int position);

  // A piece without a row counts as one cell.
  Vector2Int GridSize() const { return Definition ? Definition->GridSize : Vector2Int{1, 1}; }
  Vector2Int SortPosition() const;      // the middle of the back row decides what it covers
  Vector2Int EntrancePosition() const;  // from where a dog gets on it
  bool IsCellInLocation(Vector2Int cell) const;
  std::vector<Vector2Int> GetPositionCells() const;  // column by column

  std::string GetChildID() const override { return FurnitureID; }
  void SetChild(const FurnitureDefinition& row) override { Definition = &row; }
  std::string ToString() const override;
  std::string PositionText() const;  // "(3, 5)"

  Event<FurnitureLocation&, Vector2> OnPositionChanged;  // also to where it was

 private:
  void BeforeStore() { _storedPosition = RestingPosition.value_or(Position); }
  void AfterLoad() { Position = _storedPosition; }

  Cell _storedPosition;
  DESCRIBE_AS("InstanceID", InstanceID, "FurnitureID", FurnitureID, "Position", _storedPosition, "IsLit", IsLit)
};
