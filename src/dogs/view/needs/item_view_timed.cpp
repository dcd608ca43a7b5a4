#include "dogs/view/needs/item_view_timed.h"

// The timer and the mark come after the slot in the template, so whatever the slot loads lies below them.
void ItemViewTimed::SetItemInformation(const InventoryItem& inventoryItem, Callback<> onLoadedAction) {
  _favIcon->SetAlpha(0);
  _itemView->SetItemInformation(inventoryItem, std::move(onLoadedAction), true);
}
