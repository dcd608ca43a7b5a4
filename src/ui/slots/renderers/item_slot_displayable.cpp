/*
 * Draws the icon and rarity of displayable data; null is logged and leaves the template as it was.
 */
#include "ui/slots/renderers/item_slot_displayable.h"

#include "engine/core/log/log.h"

void ItemSlotDisplayable::SetItem(Maybe<const IDisplayableData> displayable, int32_t quant) {
  if (!displayable) return Log::Error("Null displayable passed to ItemSlot");
  LoadIcon(displayable->GetIconBundle(), displayable->GetIconName());
  // One leaves the sign's text untouched.
  if (quant != 1) _quantText->SetCount(quant);
  if (_rarityDisplay) _rarityDisplay->UpdateDisplay(*displayable);
}
