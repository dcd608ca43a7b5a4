/*
 * Shows a buff as its config together with a short text for how long it lasts. A request from the
 * master factory comes in by id, the config is looked up at once in the buff database, and the
 * second overload builds the slot from it.
 */
#include "ui/slots/factories/item_slot_factory_buff.h"

#include "content/texts/i_localisation_manager.h"
#include "content/texts/short_time.h"
#include "economy/model/buffs/buff_database.h"
#include "ui/slots/renderers/item_slot_buff.h"

ItemSlotFactoryBuff::ItemSlotFactoryBuff(Container& container)
    : ItemSlotFactory(container),
      _buffDatabase(container.Get<BuffDatabase>()),
      _localisationManager(container.Get<ILocalisationManager>()) {
  // The callback keeps a bare `this`, so the factory has to live as long as its registration is
  // used.
  _masterFactory.RegisterFactory([this](const std::string& id, float quantity, OnSlotCreated onCreated,
                                        Object& parent) { CreateItem(id, quantity, std::move(onCreated), parent); },
                                 RewardTypes::Buff);
}

void ItemSlotFactoryBuff::CreateItem(const std::string& id, float quantity, OnSlotCreated onCreated,
                                     Object& parent) const {
  CreateItem(_buffDatabase.GetBuffConfig(id), quantity, std::move(onCreated), parent);
}

void ItemSlotFactoryBuff::CreateItem(Maybe<const BuffConfig> buffConfig, float quantity, OnSlotCreated onCreated,
                                     Object& parent) const {
  if (!buffConfig) return CreateEmpty(std::move(onCreated), parent);
  // The quantity is read as whole seconds, so 90 gives a span of a minute and a half. The text is
  // made now and carried along until the template arrives.
  const std::string duration = ShortTime(TimeSpan::FromSeconds(ToInt(quantity)), _localisationManager);
  Create<ItemSlotBuff>("DogItems", "ItemSlotBuff", std::move(onCreated), parent,
                       [=](ItemSlotBuff& renderer) { renderer.SetItem(*buffConfig, duration); });
}
