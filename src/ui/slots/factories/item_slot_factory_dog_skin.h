#pragma once
#include "ui/slots/factories/item_slot_factory.h"

struct SkinDefinition;

// Outfits, whose template lies in the bundle of their pictures.
class ItemSlotFactoryDogSkin : public ItemSlotFactory {
 public:
  explicit ItemSlotFactoryDogSkin(Container& container);

  void CreateItem(Maybe<const SkinDefinition> skin, float quantity, OnSlotCreated onCreated, Object& parent) const;
};
