#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "content/tables/property_dictionary.h"

// A stack of things: what, how many, and what sets it apart from other stacks of the same thing, such as the
// flavour of a treat. Stacks are equal when they could be one.
class InventoryItem {
 public:
  InventoryItem() = default;
  InventoryItem(std::string id, int32_t quantity, PropertyDictionary properties = {});

  std::string ID;  // of an item's row
  int32_t Quantity = 0;

  bool IsEmpty() const { return ID.empty(); }

  // Copies that differ in one thing.
  InventoryItem WithQuantity(int32_t quantity) const { return {ID, quantity, Properties()}; }
  InventoryItem WithID(std::string id) const { return {std::move(id), Quantity, Properties()}; }

  const PropertyDictionary& Properties() const;
  std::string GetPropertyValueOrDefault(std::string_view key, std::string_view fallback) const;
  void SetProperty(std::string_view key, std::string_view value);  // an empty value removes it
  void RemoveProperty(std::string_view key);

  friend bool operator==(const InventoryItem& a, const InventoryItem& b) {
    return a.ID == b.ID && a._properties == b._properties;
  }
  std::string ToString() const { return "InventoryItem(" + ID + ")"; }

  void AfterLoad() { DropEmpty(); }

 private:
  void DropEmpty();

  std::optional<PropertyDictionary> _properties;  // never empty ones: most stacks have none
  DESCRIBE_AS("id", ID, "quantity", Quantity, "properties", _properties)
};
