/*
 * Registers for the table of furniture and fills a general displayable slot with the row and its
 * whole quantity.
 */
#include "ui/slots/factories/item_slot_factory_furniture.h"

#include "content/tables/database_manager.h"
#include "ui/slots/renderers/item_slot_displayable.h"

ItemSlotFactoryFurniture::ItemSlotFactoryFurniture(Container& container) : ItemSlotFactory(container) {
  RegisterForTable(*this, _databaseManager.FurnitureDefinitions, RewardTypes::Furniture);
}

void ItemSlotFactoryFurniture::CreateItem(Maybe<const FurnitureDefinition> furniture, float quantity,
                                          OnSlotCreated onCreated, Object& parent) const {
  // A row that wasn't found is logged and answered with none, so the caller still hears back and
  // no template is fetched.
  if (!furniture) {
    Log::Error("Null furniture passed to ItemSlotFactoryFurniture");
    return onCreated(nullptr);
  }
  Create<ItemSlotDisplayable>(
      FurnitureDefinition::SlotBundle, FurnitureDefinition::SlotPrefabID, std::move(onCreated), parent,
      [=](ItemSlotDisplayable& renderer) { renderer.SetItem(furniture.Get(), ToInt(quantity)); });
}
