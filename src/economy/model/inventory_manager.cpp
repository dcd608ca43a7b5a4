/*
 * Joins the saved stacks with their rows and recipes and passes on the data's change event. The
 * constructor needs only the saved data; the two managers arrive in Initialise, which has to run
 * before GetItemsOfType or GetChainedItemCount. Changes go straight to InventoryData, so this
 * class holds no stacks that could get out of step.
 */
#include "economy/model/inventory_manager.h"

#include "app/state/game_server_data.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "dogs/model/dog_item_manager.h"

InventoryManager::InventoryManager(Container& container) : _invData(container.Get<GameServerData>().Inventory) {
  _invData.OnInventoryModified.Add(*this, [this] { OnInventoryModified(); });
}

void InventoryManager::Initialise(Container& container) {
  _dogItemManager = &container.Get<DogItemManager>();
  _recipeManager = &container.Get<KitchenRecipeManager>();
}

int32_t InventoryManager::GetItemCount(const DogItem& item) const { return GetItemCount(item.ID); }

int32_t InventoryManager::GetChainedItemCount(const InventoryItem& item, Counting counting) const {
  const auto recipe = _recipeManager->GetRecipeByItem(item.ID);
  if (!recipe) return GetItemCount(item, counting);
  double sum = 0;
  // WithID keeps the properties, so an exact count finds the same flavour in each tier: 2 of one
  // and 3 of another give 5.
  for (const Recipe* tier : _recipeManager->GetRecipesInChain(recipe->Chain))
    sum += GetItemCount(item.WithID(tier->Outcome), counting);
  return ToInt(sum);
}

std::vector<InventoryManager::Entry> InventoryManager::GetItemsOfType(DogItemTypes itemType) const {
  std::vector<Entry> entries;
  // Stacks without a row are skipped. Each entry copies its stack, so later inventory changes
  // don't reach it.
  for (const InventoryItem& stack : _invData.Items())
    if (const auto row = _dogItemManager->GetItem(stack.ID); row && row->ItemType == itemType)
      entries.push_back({stack, &*row});
  return entries;
}

void InventoryManager::AddItems(std::span<const InventoryItem> items) {
  for (const InventoryItem& item : items) AddItem(item);
}

void InventoryManager::RemoveItems(std::span<const InventoryItem> items) {
  // Asking for 5 from a stack of 3 removes the stack without reporting the missing 2, so count
  // beforehand where that matters.
  for (const InventoryItem& item : items) RemoveItem(item);
}
