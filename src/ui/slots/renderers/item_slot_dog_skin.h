#pragma once
#include "ui/slots/renderers/item_slot_renderer.h"

struct SkinDefinition;

// An outfit, on its dog.
class ItemSlotDogSkin : public ItemSlotRenderer {
 public:
  void SetItem(const SkinDefinition& dogSkin);
  DESCRIBE_MORE(ItemSlotRenderer)
};
