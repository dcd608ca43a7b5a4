/*
 * Shows one item and reports taps on it. SetItem must come before any tap, since both handlers
 * dereference _item; its count decides which button is visible.
 */
#include "ui/items/picker/selectable_item_view.h"

#include "content/rows/items/dog_item.h"

void SelectableItemView::OnCreate() {
  _selectButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnItemSelected(*_item); });
  _buyButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnPurchaseRequested(*_item); });
}

void SelectableItemView::SetItem(const DogItem& item, int32_t count) {
  _item = &item;
  Owner().Name = item.ID;
  _itemView->SetItemInformation(item, count);
  _name->SetKeyAndUpdate(item.ItemName);
  _selectButton->SetVisible(count > 0);
  _buyButton->SetVisible(count <= 0);
}
