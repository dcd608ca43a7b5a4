#pragma once
#include "ui/slots/renderers/item_slot_renderer.h"

// Furniture, a recipe or a box of materials. A single one shows no quantity.
class ItemSlotDisplayable : public ItemSlotRenderer {
 public:
  void SetItem(Maybe<const IDisplayableData> displayable, int32_t quant);
  DESCRIBE_MORE(ItemSlotRenderer)
};
