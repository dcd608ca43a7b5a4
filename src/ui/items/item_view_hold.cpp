/*
 * Hides the slot's own count and writes the quantity in the separate label, if there is one.
 */
#include "ui/items/item_view_hold.h"

#include "content/texts/shown_number.h"
#include "ui/slots/item_slot.h"

void ItemViewHold::SetItem(const InventoryItem& inventoryItem) {
  _itemView->SetItemInformation(inventoryItem, {}, true);
  if (_itemCountText) _itemCountText->SetText(ShownNumber(inventoryItem.Quantity));
}
