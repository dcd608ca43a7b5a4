/*
 * Registers for the table of reward bundles and fills a slot from the row that the lookup gives.
 */
#include "ui/slots/factories/item_slot_factory_bundle.h"

#include "content/tables/database_manager.h"
#include "ui/slots/renderers/item_slot_bundle.h"

ItemSlotFactoryBundle::ItemSlotFactoryBundle(Container& container) : ItemSlotFactory(container) {
  RegisterForTable(*this, _databaseManager.RewardBundles, RewardTypes::Bundle);
}

void ItemSlotFactoryBundle::CreateItem(Maybe<const RewardBundle> bundle, float, OnSlotCreated onCreated,
                                       Object& parent) const {
  // A missing row is answered with none, not with the empty slot. The quantity has no name because
  // the slot doesn't show it.
  if (!bundle) return onCreated(nullptr);
  Create<ItemSlotBundle>(RewardBundle::SlotPrefabBundle, RewardBundle::SlotPrefabID, std::move(onCreated), parent,
                         [=](ItemSlotBundle& renderer) { renderer.SetItem(*bundle); });
}
