/*
 * Registers for the table of random pools and fills a slot from the row that the lookup gives.
 */
#include "ui/slots/factories/item_slot_factory_random_pool.h"

#include "content/tables/database_manager.h"
#include "ui/slots/renderers/item_slot_random_pool.h"

ItemSlotFactoryRandomPool::ItemSlotFactoryRandomPool(Container& container) : ItemSlotFactory(container) {
  RegisterForTable(*this, _databaseManager.RandomPoolRewards, RewardTypes::RandomPool);
}

void ItemSlotFactoryRandomPool::CreateItem(Maybe<const RandomPoolReward> randomPool, float, OnSlotCreated onCreated,
                                           Object& parent) const {
  // Without a row the callback gets none at once and nothing is logged here. The quantity is left
  // unnamed, as the slot shows only the pool.
  if (!randomPool) return onCreated(nullptr);
  Create<ItemSlotRandomPool>(RandomPoolReward::SlotDisplayPrefabBundle, RandomPoolReward::SlotDisplayPrefab,
                             std::move(onCreated), parent,
                             [=](ItemSlotRandomPool& renderer) { renderer.SetItem(*randomPool); });
}
