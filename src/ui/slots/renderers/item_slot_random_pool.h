#pragma once
#include "ui/slots/renderers/item_slot_renderer.h"

struct RandomPoolReward;

// Rewards drawn at random. It shows a quantity only where every draw gives the same number of things.
class ItemSlotRandomPool : public ItemSlotRenderer {
 public:
  void SetItem(const RandomPoolReward& pool);
  void SetQuantity(int32_t quantity);
  void SetQuantity(int32_t min, int32_t max) { SetQuantity(min == max ? min : 0); }
  DESCRIBE_MORE(ItemSlotRenderer)
};
