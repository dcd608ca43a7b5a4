/*
 * Registers for the table of skins and fills a slot from the row that the lookup gives.
 */
#include "ui/slots/factories/item_slot_factory_dog_skin.h"

#include "content/tables/database_manager.h"
#include "ui/slots/renderers/item_slot_dog_skin.h"

ItemSlotFactoryDogSkin::ItemSlotFactoryDogSkin(Container& container) : ItemSlotFactory(container) {
  RegisterForTable(*this, _databaseManager.SkinDefinitions, RewardTypes::DogSkin);
}

void ItemSlotFactoryDogSkin::CreateItem(Maybe<const SkinDefinition> skin, float, OnSlotCreated onCreated,
                                        Object& parent) const {
  // This has to come first, because the bundle's name is read from the row itself. A missing row
  // is answered with none.
  if (!skin) return onCreated(nullptr);
  Create<ItemSlotDogSkin>(skin->GetIconBundle(), SkinDefinition::SlotPrefabID, std::move(onCreated), parent,
                          [=](ItemSlotDogSkin& renderer) { renderer.SetItem(*skin); });
}
