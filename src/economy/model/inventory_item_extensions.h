#pragma once
#include <cstdint>
#include <string>
#include <string_view>

#include "economy/model/inventory_item.h"

class DogItemManager;

// A stack's properties together with those that its item has by nature. The stack's own win.
//
//   InventoryItemExtensions::GetPropertyValueOrDefault(treat, "flavor", _dogItemManager)
namespace InventoryItemExtensions {

// An item's "shape" is its category.
std::string GetPropertyValueOrDefault(const InventoryItem& item, std::string_view prop, const DogItemManager& items,
                                      std::string_view fallback = {});
PropertyDictionary GetProperties(const InventoryItem& item, const DogItemManager& items);

// Those of the wanted properties that it has, in their order.
PropertyDictionary MatchPropsToItem(const InventoryItem& item, const PropertyDictionary& wanted,
                                    const DogItemManager& items);
int32_t CountMatchPropsToItem(const InventoryItem& item, const PropertyDictionary& wanted, const DogItemManager& items);

}  // namespace InventoryItemExtensions
