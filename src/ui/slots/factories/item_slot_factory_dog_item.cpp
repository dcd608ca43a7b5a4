/*
 * Finds a dog item in the catalogue and shows it with the inventory item that holds its quantity.
 * The overloads form a chain: an id and quantity become an inventory item, that is looked up at
 * once or later, and the last overload, which takes the row, builds the slot. A caller that
 * already has the row goes straight to the last one.
 */
#include "ui/slots/factories/item_slot_factory_dog_item.h"

#include "dogs/model/dog_item_manager.h"
#include "ui/slots/renderers/item_slot_dog_item.h"

ItemSlotFactoryDogItem::ItemSlotFactoryDogItem(Container& container)
    : ItemSlotFactory(container), _dogItemManager(container.Get<DogItemManager>()) {
  _masterFactory.RegisterFactory([this](const std::string& id, float quantity, OnSlotCreated onCreated,
                                        Object& parent) { CreateItem(id, quantity, std::move(onCreated), parent); },
                                 RewardTypes::Item);
}

void ItemSlotFactoryDogItem::CreateItem(const std::string& id, float quantity, OnSlotCreated onCreated,
                                        Object& parent) const {
  CreateItem(InventoryItem(id, ToInt(quantity)), std::move(onCreated), parent);
}

// A slot may be shown while the scene is still starting, before the catalogue is there.
void ItemSlotFactoryDogItem::CreateItem(const InventoryItem& item, OnSlotCreated onCreated, Object& parent) const {
  // Once the catalogue can answer directly, the slot is requested within this call and no handles
  // are needed.
  if (_dogItemManager.SyncCallsReady())
    return CreateItem(_dogItemManager.GetItem(item.ID), item, std::move(onCreated), parent);
  // The item and the callback are captured as copies, since the caller's references may be gone by
  // the time the row comes. The factory and the parent are held by handle because either may be
  // destroyed first.
  _dogItemManager.GetItemAsync(item.ID, [=, factory = Handle(this), parent = Handle(&parent)](auto dogItem) {
    if (factory && parent)
      factory->CreateItem(dogItem, item, onCreated, *parent);
    else
      onCreated(nullptr);
  });
}

void ItemSlotFactoryDogItem::CreateItem(const DogItem& dogItem, int32_t quantity, OnSlotCreated onCreated,
                                        Object& parent) const {
  // Only the address of the row is passed on, and it is used again when the template arrives, so
  // the row must not move or go away before then.
  CreateItem(&dogItem, InventoryItem(dogItem.ID, quantity), std::move(onCreated), parent);
}

void ItemSlotFactoryDogItem::CreateItem(Maybe<const DogItem> dogItem, const InventoryItem& item,
                                        OnSlotCreated onCreated, Object& parent) const {
  if (!dogItem) return CreateEmpty(std::move(onCreated), parent);
  Create<ItemSlotDogItem>(DogItem::SlotDisplayBundleID, DogItem::SlotDisplayPrefab, std::move(onCreated), parent,
                          [dogItem, item](ItemSlotDogItem& renderer) { renderer.SetItem(*dogItem, item); });
}
