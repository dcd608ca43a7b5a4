/*
 * Looks up the factory for a type's name and lets it draw, so enum and string registrations meet
 * under the same key. Registering a name again replaces its factory.
 */
#include "ui/slots/item_slot_master_factory.h"

#include "engine/core/data/enums.h"

void ItemSlotMasterFactory::RegisterFactory(CreateItemDelegate factory, RewardTypes type) {
  RegisterFactory(std::move(factory), NameOf(type));
}

void ItemSlotMasterFactory::RegisterFactory(CreateItemDelegate factory, std::string typeID) {
  _factories[std::move(typeID)] = std::move(factory);
}

void ItemSlotMasterFactory::CreateSlot(const RewardBundleItem& item, OnSlotCreated callback, Object& parent) const {
  CreateSlot(item.ItemID, NameOf(item.RewardType), static_cast<float>(item.ItemCount), std::move(callback), parent);
}

void ItemSlotMasterFactory::CreateSlot(const std::string& id, std::string_view type, float quantity,
                                       OnSlotCreated callback, Object& parent) const {
  const auto found = _factories.find(type);
  const CreateItemDelegate& factory = found == _factories.end() ? _fallback : found->second;
  // An unknown type takes the fallback. If that was never set, it is empty and the callback gets
  // null, so the request is still answered.
  if (factory)
    factory(id, quantity, std::move(callback), parent);
  else
    callback(nullptr);
}
