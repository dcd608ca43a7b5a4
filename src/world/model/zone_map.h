#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>

#include "content/rows/world/zone_definition.h"
#include "utility/observable/observable_list_string_pair.h"
#include "world/model/observable_furniture_list.h"

// What the player has made of one zone: its furniture and its wallpapers.
class ZoneMap : public Tracked, public IDBPopulator<ZoneDefinition> {
 public:
  std::string ZoneID;
  ObservableFurnitureList Furniture;
  ObservableListStringPair Wallpapers;     // furniture IDs, by action spot
  Maybe<const ZoneDefinition> Definition;  // once it is attached
  bool IsFurniturePopulated = false;       // every piece has its row

  int32_t GetNextFurnitureID() const;
  std::shared_ptr<FurnitureLocation> AddFurnitureAtLocation(const std::string& furnitureID, Vector2Int position);
  // Only the first piece that stands at exactly this position, and only if it is the expected one.
  bool RemoveFurnitureAtLocation(Vector2Int position, std::string_view expectedID = {});
  void RemoveFurnitureByInstanceID(int32_t instanceID);
  std::shared_ptr<FurnitureLocation> GetFurnitureByInstanceID(int32_t instanceID) const;  // null when there is none
  std::shared_ptr<FurnitureLocation> GetFurnitureAtLocation(Vector2Int cell) const;       // whose cells hold it
  bool IsOutOfBounds(Vector2Int position) const;

  std::string GetChildID() const override { return ZoneID; }
  void SetChild(const ZoneDefinition& row) override { Definition = &row; }
  std::string ToString() const override { return "ZoneMap(" + ZoneID + ")"; }

 private:
  template <class Predicate>
  std::shared_ptr<FurnitureLocation> FindFurniture(Predicate predicate) const;

  DESCRIBE(ZoneID, Furniture, Wallpapers)
};
