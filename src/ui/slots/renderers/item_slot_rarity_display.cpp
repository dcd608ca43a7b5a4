/*
 * Tints the frame's three images with palette colours found by part and rarity name, such as
 * "Slot_" before the name.
 */
#include "ui/slots/renderers/item_slot_rarity_display.h"

#include "engine/core/data/enums.h"

void ItemSlotRarityDisplay::UpdateDisplay(Rarities rarity) {
  const std::string name = NameOf(rarity);
  const auto tint = [&](Image& image, const char* part) {
    image.Tint = slotColors.GetColorByID(part + name).value_or(image.Tint);
  };
  tint(*_background, "Slot_");
  tint(*_outline, "Outline_");
  tint(*_rarityBack, "Pattern_");
  _rarityBack->Owner().SetActive(true);
}

// UpdateDisplay only tints these two, so they stay hidden afterwards.
void ItemSlotRarityDisplay::HideBackground() {
  _background->Owner().SetActive(false);
  _outline->SetEnabled(false);
}
