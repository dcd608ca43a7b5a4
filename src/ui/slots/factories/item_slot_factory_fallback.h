#pragma once
#include "ui/slots/factories/item_slot_factory.h"

// Every kind of reward without a factory of its own, such as a dog.
class ItemSlotFactoryFallback : public ItemSlotFactory {
 public:
  explicit ItemSlotFactoryFallback(Container& container);

  void CreateItem(const std::string& id, float quantity, OnSlotCreated onCreated, Object& parent) const;
};
