#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "content/rows/world/zone_definition.h"
#include "utility/observable/observable_list_string_pair.h"
#include "world/model/observable_furniture_list.h"

class ZoneMapFreeCellCache;

// What is in the way of whom: a rug lies over free cells and under furniture, so it asks with None.
enum class BlockingLevel : int32_t { None, Rugs, Furniture };

// What the player has made of one zone: its furniture and its wallpapers.
class ZoneMap : public Tracked, public IDBPopulator<ZoneDefinition> {
 public:
  static constexpr int32_t BOTTOM_BLOCKED_CELLS = 4;  // rows at the front, where the HUD lies

  ZoneMap();
  ~ZoneMap() override;

  std::string ZoneID;
  ObservableFurnitureList Furniture;
  ObservableListStringPair Wallpapers;     // furniture IDs, by action spot
  Maybe<const ZoneDefinition> Definition;  // once it is attached
  bool IsFurniturePopulated = false;       // every piece has its row

  int32_t GetNextFurnitureID() const;
  // Only a piece that comes with its row takes its cells.
  std::shared_ptr<FurnitureLocation> AddFurnitureAtLocation(const std::string& furnitureID, Vector2Int position,
                                                            Maybe<const FurnitureDefinition> row = nullptr);
  // Only the first piece that stands at exactly this position, and only if it is the expected one.
  bool RemoveFurnitureAtLocation(Vector2Int position, std::string_view expectedID = {});
  void RemoveFurnitureByInstanceID(int32_t instanceID);
  std::shared_ptr<FurnitureLocation> GetFurnitureByInstanceID(int32_t instanceID) const;  // null when there is none
  std::shared_ptr<FurnitureLocation> GetFurnitureAtLocation(Vector2Int cell) const;       // whose cells hold it

  std::shared_ptr<ObservableStringPair> GetWallpaper(std::string_view spotID, bool createIfMissing);
  std::string GetWallpaperID(std::string_view spotID) const;  // empty when none is stored
  void SetWallpaper(std::string_view spotID, std::string furnitureID);

  // Only once the rows are attached. As if the ignored piece weren't there; 0: none is ignored. A zone without a
  // row has no free cell.
  bool IsCellOccupied(Vector2Int cell, BlockingLevel level, int32_t ignoredInstanceID = 0);
  std::vector<Vector2Int> GetFreeCells(BlockingLevel level, int32_t ignoredInstanceID = 0);  // column by column
  ZoneMapFreeCellCache& BuildFreeCellCache();
  bool IsOutOfBounds(Vector2Int position) const;  // the column and the row just beyond the last still count as inside

  std::string GetChildID() const override { return ZoneID; }
  void SetChild(const ZoneDefinition& row) override { Definition = &row; }
  std::string ToString() const override { return "ZoneMap(" + ZoneID + ")"; }

 private:
  template <class Predicate>
  std::shared_ptr<FurnitureLocation> FindFurniture(Predicate predicate) const;
  void AfterLoad();

  std::unique_ptr<ZoneMapFreeCellCache> _freeCellCache;  // from the first question on

  DESCRIBE(ZoneID, Furniture, Wallpapers)
};
