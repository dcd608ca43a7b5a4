/*
 * Declares the factory that the random pool table's rows are handed to, one slot for each request.
 */
#pragma once
#include "ui/slots/factories/item_slot_factory.h"

struct RandomPoolReward;

// Rewards that are drawn at random.
class ItemSlotFactoryRandomPool : public ItemSlotFactory {
 public:
  explicit ItemSlotFactoryRandomPool(Container& container);

  void CreateItem(Maybe<const RandomPoolReward> randomPool, float quantity, OnSlotCreated onCreated,
                  Object& parent) const;
};
