#pragma once
#include "ui/slots/factories/item_slot_factory.h"

class DogItemManager;
class InventoryItem;
struct DogItem;

// Treats, toys, ingredients and materials. An id that isn't in the catalogue gets the empty slot.
class ItemSlotFactoryDogItem : public ItemSlotFactory {
 public:
  explicit ItemSlotFactoryDogItem(Container& container);

  void CreateItem(const std::string& id, float quantity, OnSlotCreated onCreated, Object& parent) const;
  void CreateItem(const InventoryItem& item, OnSlotCreated onCreated, Object& parent) const;
  void CreateItem(const DogItem& dogItem, int32_t quantity, OnSlotCreated onCreated, Object& parent) const;
  void CreateItem(Maybe<const DogItem> dogItem, const InventoryItem& item, OnSlotCreated onCreated,
                  Object& parent) const;

 private:
  DogItemManager& _dogItemManager;
};
