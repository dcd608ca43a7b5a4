#pragma once
#include "ui/slots/renderers/item_slot_renderer.h"

// An amount of a currency, whose picture is part of the template.
class BasicItemSlotRenderer : public ItemSlotRenderer {
 public:
  void SetQuantity(int32_t quantity) { _quantText->SetCount(quantity); }
  DESCRIBE_MORE(ItemSlotRenderer)
};
