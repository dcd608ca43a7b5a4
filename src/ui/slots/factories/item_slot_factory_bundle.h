/*
 * Declares the factory that the reward bundle table's rows are handed to, one slot for each
 * request.
 */
#pragma once
#include "ui/slots/factories/item_slot_factory.h"

struct RewardBundle;

// Rewards that are given together.
class ItemSlotFactoryBundle : public ItemSlotFactory {
 public:
  explicit ItemSlotFactoryBundle(Container& container);

  void CreateItem(Maybe<const RewardBundle> bundle, float quantity, OnSlotCreated onCreated, Object& parent) const;
};
