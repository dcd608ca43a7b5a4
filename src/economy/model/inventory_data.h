#pragma once
#include <cstdint>
#include <string_view>
#include <vector>

#include "economy/model/inventory_item.h"
#include "engine/core/run/event.h"

// The player's items, as stacks in the order in which they first came. It never saves by itself.
class InventoryData : public Tracked {
 public:
  // Marks in the furniture inventory for what came since the player last looked.
  bool NewFurnitureAdded = false, NewWallpaperAdded = false, NewFloorAdded = false;

  enum class Counting { Exact, IgnoreMeta };  // of this very stack, or of all stacks of the item
  int32_t GetItemCount(const InventoryItem& item, Counting counting = Counting::Exact) const;
  int32_t GetItemCount(std::string_view itemID, Counting counting = Counting::Exact) const;
  const std::vector<InventoryItem>& Items() const { return _items; }
  std::vector<InventoryItem> GetItems(std::string_view itemID) const;

  void AddItem(const InventoryItem& item);  // or takes away; a stack without items leaves the list
  void AddItem(std::string_view itemID, int32_t count);
  void Clear();

  Event<> OnInventoryModified;

 private:
  std::vector<InventoryItem> _items;
  DESCRIBE(_items, NewFurnitureAdded, NewWallpaperAdded, NewFloorAdded)
};
