#pragma once
#include <string>

#include "ui/slots/renderers/item_slot_renderer.h"

// A reward without a row to draw: its picture is the one in "dogitems" that is named like it.
class ItemSlotFallback : public ItemSlotRenderer {
 public:
  void SetItem(const std::string& id, int32_t quant) {
    Owner().Name += "(" + id + ")";
    _rarityDisplay->UpdateDisplay(Rarities::None);
    if (!id.empty()) LoadIcon("dogitems", id);
    _quantText->SetCount(quant);
  }
  DESCRIBE_MORE(ItemSlotRenderer)
};
