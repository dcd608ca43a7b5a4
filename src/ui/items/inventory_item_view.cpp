#include "ui/items/inventory_item_view.h"

#include "ui/slots/item_slot.h"

void InventoryItemView::SetItem(InventoryItem inventoryItem) {
  _inventoryItem = std::move(inventoryItem);
  _itemView->SetItemInformation(_inventoryItem, {}, _hideQuant);
}

void InventoryItemView::HideQuantity() {
  _hideQuant = true;
  SetItem(_inventoryItem);
}

ItemSlot& InventoryItemView::GetSlot() const { return *_itemView; }

Handle<IGuidanceTargetCore> InventoryItemView::GetGuidanceTarget() const {
  return Owner().FindDeep("GuidanceTarget")->Get<IGuidanceTargetCore>();
}

// A drag that somebody took away from it has had no end.
void InventoryItemView::OnPress(Touch& touch) {
  _isOnDrag = false;
  OnButtonDown(*this, touch);
}

void InventoryItemView::OnBeginDrag(Touch& touch) {
  _isOnDrag = true;
  Touches::Pass(Owner().Parent(), &IDragHandler::OnBeginDrag, touch);
}

void InventoryItemView::OnDrag(Touch& touch) {
  OnButtonDrag(*this, touch);
  Touches::Pass(Owner().Parent(), &IDragHandler::OnDrag, touch);
}

// It comes before the end of a drag. A press that has opened the item's popup gives no click.
void InventoryItemView::OnRelease(Touch& touch) {
  if (!_isOnDrag && touch.GivesClick) TriggerPointerClick();
}

void InventoryItemView::OnEndDrag(Touch& touch) {
  OnEndButtonDrag(*this, touch);
  _isOnDrag = false;
  Touches::Pass(Owner().Parent(), &IDragHandler::OnEndDrag, touch);
}
