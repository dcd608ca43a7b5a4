/*
 * Wraps a small inventory item view as one tile of the picker and passes its taps and drags on
 * together with the item it shows. OnCreate has to run first, since the item itself is kept in
 * that inner view.
 */
#include "livestream/view/launch/live_stream_launch_item_select_stub.h"

#include "engine/scene/layout/rect_transform.h"

void LiveStreamLaunchItemSelectStub::OnCreate() {
  _itemView = GetContainer().Get<InventoryItemView::FactorySized>()(InventoryItemView::Size::Small, {}, Owner());
  _itemView->Owner().GetRect()->Stretch();
  _itemView->Owner().SetSiblingIndex(0);
  // The handlers ask for Item() when they fire, so they send the item set last.
  _itemView->OnButtonTap.Add(*this, [this](IButtonView&) { OnButtonTap(Item()); });
  _itemView->OnButtonDrag.Add(*this, [this](IButtonView&, Touch& touch) { OnDrag(Item(), touch); });
  _itemView->OnEndButtonDrag.Add(*this, [this](IButtonView&, Touch& touch) { OnEndDrag(Item(), touch); });
}

void LiveStreamLaunchItemSelectStub::SetItemInformation(const InventoryItem& item) {
  _itemView->SetItem(item);
  // The ID includes that of the item, so guidance can point at one particular stack.
  _guidanceTarget->OverrideID(GuidanceTargetID(GuidanceTargetName::LIVESTREAM_ITEMSELECT_BUTTON, item.ID)).Register();
}

// A second tap would take it out again, so the hand moves on.
void LiveStreamLaunchItemSelectStub::SetSelected(bool isSelected) {
  _selectedImage->SetActive(isSelected);
  _guidanceTarget->Owner().SetActive(!isSelected);
}
