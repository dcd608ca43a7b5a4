/*
 * Registers for the table of material gacha boxes and fills a general displayable slot with the
 * row and its whole quantity.
 */
#include "ui/slots/factories/item_slot_factory_material_gacha.h"

#include "content/tables/database_manager.h"
#include "ui/slots/renderers/item_slot_displayable.h"

ItemSlotFactoryMaterialGacha::ItemSlotFactoryMaterialGacha(Container& container) : ItemSlotFactory(container) {
  RegisterForTable(*this, _databaseManager.MaterialGachaBoxData, RewardTypes::MaterialGacha);
}

void ItemSlotFactoryMaterialGacha::CreateItem(Maybe<const MaterialGachaBoxData> gacha, float quantity,
                                              OnSlotCreated onCreated, Object& parent) const {
  // A missing row is logged and ends the request here, before any template is fetched; the
  // callback still runs, with none.
  if (!gacha) {
    Log::Error("Passed null gacha to item view");
    return onCreated(nullptr);
  }
  Create<ItemSlotDisplayable>(MaterialGachaBoxData::SlotPrefabBundle, MaterialGachaBoxData::SlotPrefabID,
                              std::move(onCreated), parent,
                              [=](ItemSlotDisplayable& renderer) { renderer.SetItem(gacha.Get(), ToInt(quantity)); });
}
