#pragma once
#include "economy/model/buffs/buff_config.h"
#include "ui/slots/renderers/item_slot_renderer.h"

// A timed bonus, with its duration for a quantity.
class ItemSlotBuff : public ItemSlotRenderer {
 public:
  void SetItem(const BuffConfig& buffConfig, std::string_view duration) {
    _mainImage->SetPicture(buffConfig.Icon.Get());
    _quantText->SetText(duration);
  }
  DESCRIBE_MORE(ItemSlotRenderer)
};
