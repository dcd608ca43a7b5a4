/*
 * Keeps the rule that a stack without properties holds no dictionary rather than an empty one.
 * Equality compares the optional dictionaries, so without DropEmpty two stacks that are alike
 * could differ and fail to merge.
 */
#include "economy/model/inventory_item.h"

InventoryItem::InventoryItem(std::string id, int32_t quantity, PropertyDictionary properties)
    : ID(std::move(id)), Quantity(quantity), _properties(std::move(properties)) {
  DropEmpty();
}

const PropertyDictionary& InventoryItem::Properties() const {
  // Static, so the returned reference stays valid for stacks that hold no dictionary.
  static const PropertyDictionary none;
  return _properties ? *_properties : none;
}

std::string InventoryItem::GetPropertyValueOrDefault(std::string_view key, std::string_view fallback) const {
  const auto value = Properties().TryGetValue(key);
  return value ? *value : std::string(fallback);
}

void InventoryItem::SetProperty(std::string_view key, std::string_view value) {
  if (value.empty()) return RemoveProperty(key);
  if (!_properties) _properties.emplace();
  _properties->Set(key, value);
}

void InventoryItem::RemoveProperty(std::string_view key) {
  if (!_properties) return;
  _properties->Remove(key);
  DropEmpty();
}

void InventoryItem::DropEmpty() {
  if (_properties && _properties->Count() == 0) _properties.reset();
}
