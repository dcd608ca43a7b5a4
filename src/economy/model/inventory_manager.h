#pragma once
#include <span>

#include "economy/model/inventory_data.h"
#include "engine/core/run/container.h"

class DogItemManager;
class KitchenRecipeManager;
enum class DogItemTypes : int32_t;
struct DogItem;

// The player's items as the game's windows and rules see them: the saved stacks, with their rows and recipes.
// It queues no save.
//
//   for (const auto& [stack, row] : _inventory.GetItemsOfType(DogItemTypes::Food)) AddCell(stack, row);
//   _inventory.RemoveItem(treat.WithQuantity(1));
class InventoryManager : public Tracked {
 public:
  explicit InventoryManager(Container& container);
  void Initialise(Container& container);

  Event<> OnInventoryModified;  // once for each stack that is added or taken

  using Counting = InventoryData::Counting;
  int32_t GetItemCount(std::string_view itemID, Counting counting = Counting::Exact) const {
    return _invData.GetItemCount(itemID, counting);
  }
  int32_t GetItemCount(const InventoryItem& item, Counting counting = Counting::Exact) const {
    return _invData.GetItemCount(item, counting);
  }
  int32_t GetItemCount(const DogItem& item) const;
  // Over all tiers of a treat. An item without a recipe has only its own count.
  int32_t GetChainedItemCount(const InventoryItem& item, Counting counting = Counting::Exact) const;

  std::vector<InventoryItem> Items() const { return _invData.Items(); }
  std::vector<InventoryItem> GetItems(std::string_view itemID) const { return _invData.GetItems(itemID); }
  struct Entry {
    InventoryItem Stack;
    const DogItem* Row;
  };
  std::vector<Entry> GetItemsOfType(DogItemTypes itemType) const;  // in the order in which they came

  void AddItem(std::string_view itemID, int32_t countDelta) { _invData.AddItem(itemID, countDelta); }
  void AddItem(const InventoryItem& item) { _invData.AddItem(item); }
  void RemoveItem(const InventoryItem& item) { AddItem(item.WithQuantity(-item.Quantity)); }
  void AddItems(std::span<const InventoryItem> items);
  void RemoveItems(std::span<const InventoryItem> items);

 private:
  InventoryData& _invData;
  Maybe<DogItemManager> _dogItemManager;
  Maybe<KitchenRecipeManager> _recipeManager;
};
