#pragma once
#include "ui/slots/factories/item_slot_factory.h"

class BuffConfig;
class BuffDatabase;
class ILocalisationManager;

// Timed bonuses, whose quantity is their seconds. An id that is no buff gets the empty slot.
class ItemSlotFactoryBuff : public ItemSlotFactory {
 public:
  explicit ItemSlotFactoryBuff(Container& container);

  void CreateItem(const std::string& id, float quantity, OnSlotCreated onCreated, Object& parent) const;
  void CreateItem(Maybe<const BuffConfig> buffConfig, float quantity, OnSlotCreated onCreated, Object& parent) const;

 private:
  const BuffDatabase& _buffDatabase;
  ILocalisationManager& _localisationManager;
};
