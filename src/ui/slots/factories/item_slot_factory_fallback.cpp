/*
 * Shows a reward by nothing but its id and whole quantity, with no table lookup.
 */
#include "ui/slots/factories/item_slot_factory_fallback.h"

#include "ui/slots/renderers/item_slot_fallback.h"

ItemSlotFactoryFallback::ItemSlotFactoryFallback(Container& container) : ItemSlotFactory(container) {
  _masterFactory.RegisterFallbackFactory(std::bind_front(&ItemSlotFactoryFallback::CreateItem, this));
}

void ItemSlotFactoryFallback::CreateItem(const std::string& id, float quantity, OnSlotCreated onCreated,
                                         Object& parent) const {
  // The id is captured as a copy, because the template may arrive after the caller's string has
  // gone.
  Create<ItemSlotFallback>("dogitems", "FallbackItemSlot", std::move(onCreated), parent,
                           [=](ItemSlotFallback& renderer) { renderer.SetItem(id, ToInt(quantity)); });
}
