#pragma once
#include "ui/slots/factories/item_slot_factory.h"

struct Recipe;

// Recipes of the kitchen and plans of the workshop.
class ItemSlotFactoryRecipe : public ItemSlotFactory {
 public:
  explicit ItemSlotFactoryRecipe(Container& container);

  void CreateItem(Maybe<const Recipe> recipe, float quantity, OnSlotCreated onCreated, Object& parent) const;
};
