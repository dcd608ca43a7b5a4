/*
 * Declares the factory that the furniture table's rows are handed to, together with the quantity
 * to show.
 */
#pragma once
#include "ui/slots/factories/item_slot_factory.h"

struct FurnitureDefinition;

// Furniture, wallpapers and floors.
class ItemSlotFactoryFurniture : public ItemSlotFactory {
 public:
  explicit ItemSlotFactoryFurniture(Container& container);

  void CreateItem(Maybe<const FurnitureDefinition> furniture, float quantity, OnSlotCreated onCreated,
                  Object& parent) const;
};
