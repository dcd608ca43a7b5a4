/*
 * Fills a dog item's slot from its row, and takes the quantity from the stack.
 */
#include "ui/slots/renderers/item_slot_dog_item.h"

#include "content/rows/items/dog_item.h"
#include "content/texts/shown_number.h"

void ItemSlotDogItem::SetItem(const DogItem& dogItem, const InventoryItem& item) {
  Owner().Name += "(" + dogItem.ToString() + ")";
  _itemViewBase->SetItem(dogItem, item);
  _rarityDisplay->UpdateDisplay(dogItem);
  _quantText->SetCount(item.Quantity);
  _levelText->SetText(ShownNumber(dogItem.Level));
  // Level 0 hides the whole badge, level 3 shows it.
  _levelContainer->SetActive(dogItem.Level > 0);
}
