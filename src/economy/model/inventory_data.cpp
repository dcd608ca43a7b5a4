/*
 * Keeps the stacks in one list and searches it by InventoryItem equality, which looks at ID and
 * properties but not at quantity. Adding and taking away share AddItem, where a negative quantity
 * takes away. AddItem and Clear raise OnInventoryModified once the list is up to date, even if
 * nothing in it changed.
 */
#include "economy/model/inventory_data.h"

#include <algorithm>

#include "engine/core/run/tell.h"
#include "engine/core/values/values.h"

int32_t InventoryData::GetItemCount(const InventoryItem& item, Counting counting) const {
  if (counting == Counting::IgnoreMeta) return GetItemCount(item.ID, counting);
  const auto found = std::ranges::find(_items, item);
  return found == _items.end() ? 0 : std::max(found->Quantity, 0);
}

int32_t InventoryData::GetItemCount(std::string_view itemID, Counting counting) const {
  // A bare ID stands for the stack without properties, so flavoured stacks of the same item are
  // left out here.
  if (counting == Counting::Exact) return GetItemCount(InventoryItem(std::string(itemID), 0));
  double sum = 0;
  for (const InventoryItem& item : _items)
    if (item.ID == itemID) sum += item.Quantity;
  return ToInt(sum);
}

std::vector<InventoryItem> InventoryData::GetItems(std::string_view itemID) const {
  std::vector<InventoryItem> found;
  std::ranges::copy_if(_items, std::back_inserter(found), [&](const auto& item) { return item.ID == itemID; });
  return found;
}

void InventoryData::AddItem(const InventoryItem& item) {
  InventoryItem stack = item;
  // With 3 in the stack, adding 2 stores 5 in the same place, while adding -5 gives -2 and erases
  // the stack. A result of zero or less never creates one.
  stack.Quantity = ToInt(static_cast<double>(GetItemCount(item)) + item.Quantity);
  const auto found = std::ranges::find(_items, item);
  if (found == _items.end()) {
    if (stack.Quantity > 0) _items.push_back(std::move(stack));
  } else if (stack.Quantity > 0) {
    *found = std::move(stack);
  } else {
    _items.erase(found);
  }
  Tell(OnInventoryModified);
}

void InventoryData::AddItem(std::string_view itemID, int32_t count) {
  AddItem(InventoryItem(std::string(itemID), count));
}

void InventoryData::Clear() {
  _items.clear();
  Tell(OnInventoryModified);
}
