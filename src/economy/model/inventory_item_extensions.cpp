/*
 * Resolves properties in two layers, first the stack's own and then the defaults of its item's
 * row. FindProperty does this for one key and serves both the lookup with a fallback and the
 * matching, while GetProperties merges the layers into a new dictionary. Neither the stack nor the
 * row is changed.
 */
#include "economy/model/inventory_item_extensions.h"

#include <optional>

#include "content/rows/items/dog_item.h"
#include "dogs/model/dog_item_manager.h"

namespace InventoryItemExtensions {
namespace {

std::optional<std::string> FindProperty(const InventoryItem& item, std::string_view prop, const DogItemManager& items) {
  if (const auto own = item.Properties().TryGetValue(prop)) return *own;
  const auto row = items.GetItem(item.ID);
  if (!row) return std::nullopt;
  // Comes before the defaults, so a "shape" among them is not used here, though one on the stack
  // still wins. GetProperties merges stored properties only and doesn't derive this value.
  if (prop == "shape") return row->Category;
  if (const auto natural = row->DefaultProperties.TryGetValue(prop)) return *natural;
  return std::nullopt;
}

}  // namespace

std::string GetPropertyValueOrDefault(const InventoryItem& item, std::string_view prop, const DogItemManager& items,
                                      std::string_view fallback) {
  return FindProperty(item, prop, items).value_or(std::string(fallback));
}

PropertyDictionary GetProperties(const InventoryItem& item, const DogItemManager& items) {
  const auto row = items.GetItem(item.ID);
  PropertyDictionary all = row ? row->DefaultProperties : PropertyDictionary();
  const PropertyDictionary& own = item.Properties();
  // Written over the defaults: a default flavor "plain" and the stack's own "mint" end as "mint".
  for (std::size_t i = 0; i < own.Count(); ++i) all.Set(own.Keys()[i], own.Values()[i]);
  return all;
}

PropertyDictionary MatchPropsToItem(const InventoryItem& item, const PropertyDictionary& wanted,
                                    const DogItemManager& items) {
  PropertyDictionary matches;
  // A property found nowhere is nullopt, which equals no string, so even a wanted empty value
  // doesn't match it.
  for (std::size_t i = 0; i < wanted.Count(); ++i)
    if (FindProperty(item, wanted.Keys()[i], items) == wanted.Values()[i])
      matches.Set(wanted.Keys()[i], wanted.Values()[i]);
  return matches;
}

int32_t CountMatchPropsToItem(const InventoryItem& item, const PropertyDictionary& wanted,
                              const DogItemManager& items) {
  return static_cast<int32_t>(MatchPropsToItem(item, wanted, items).Count());
}

}  // namespace InventoryItemExtensions
