/*
 * Declares the factory that the gacha box table's rows are handed to, together with the quantity
 * to show.
 */
#pragma once
#include "ui/slots/factories/item_slot_factory.h"

struct MaterialGachaBoxData;

// Boxes of materials.
class ItemSlotFactoryMaterialGacha : public ItemSlotFactory {
 public:
  explicit ItemSlotFactoryMaterialGacha(Container& container);

  void CreateItem(Maybe<const MaterialGachaBoxData> gacha, float quantity, OnSlotCreated onCreated,
                  Object& parent) const;
};
