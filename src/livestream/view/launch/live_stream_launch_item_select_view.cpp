/*
 * Fills the picker with a tile for each stack and turns taps, drags and button presses into
 * requests for its listeners. It chooses nothing itself: SetItemsSelected tells it afterwards
 * which tiles to tick. One shared picture follows the finger during a drag.
 */
#include "livestream/view/launch/live_stream_launch_item_select_view.h"

#include <algorithm>

#include "dogs/model/dog_item_manager.h"

void LiveStreamLaunchItemSelectView::OnCreate() {
  _exitButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnCloseRequested(); });
  _goShopButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnShopRequested(); });
  _goKitchenButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnKitchenRequested(); });
  _emptyInfoNode->SetActive(false);
}

void LiveStreamLaunchItemSelectView::DisplayItem(const InventoryItem& item) {
  auto& tile = GetContainer().Get<LiveStreamLaunchItemSelectStub::Factory>().Create(*_content);
  tile.Owner().Name = item.ID;
  tile.SetItemInformation(item);
  tile.OnButtonTap.Add(*this, [this](const InventoryItem& tapped) { OnItemSelectRequested(tapped); });
  tile.OnDrag.Add<&LiveStreamLaunchItemSelectView::HandleDrag>(*this);
  tile.OnEndDrag.Add<&LiveStreamLaunchItemSelectView::HandleEndDrag>(*this);
  _selectStubs.push_back(&tile);
}

void LiveStreamLaunchItemSelectView::SetItemsSelected(const std::vector<InventoryItem>& items) {
  // Tiles are matched by comparing whole items, and those not in the list lose their tick, so pass
  // the full selection each time.
  for (const auto& tile : _selectStubs) tile->SetSelected(std::ranges::count(items, tile->Item()) > 0);
}

void LiveStreamLaunchItemSelectView::DisplayEmpty(DogItemTypes type) {
  _emptyInfoNode->SetActive(true);
  // Food offers both shop and kitchen, a toy only the shop, and other types neither.
  _goShopButton->SetVisible(type == DogItemTypes::Food || type == DogItemTypes::Toy);
  _goKitchenButton->SetVisible(type == DogItemTypes::Food);
}

void LiveStreamLaunchItemSelectView::DisplayTooFewKinds(DogItemTypes type) {
  _caption->SetKeyAndUpdate(type == DogItemTypes::Food ? "LS_LAUNCH_MORE_TREATS" : "LS_LAUNCH_MORE_TOYS");
}

void LiveStreamLaunchItemSelectView::HandleDrag(const InventoryItem& item, const Touch& touch) {
  Object& dragged = _draggedItem->Owner();
  // Only the first event of a drag fills the picture; those after it just move it, until
  // HandleEndDrag hides it again.
  if (!dragged.IsActiveSelf()) {
    dragged.SetActive(true);
    _draggedItem->SetItem(*GetContainer().Get<DogItemManager>().GetItem(item.ID), item);
  }
  dragged.SetPosition(touch.World());
}

void LiveStreamLaunchItemSelectView::HandleEndDrag(const InventoryItem& item, const Touch& touch) {
  // A short drag can end while the picture is still loading.
  _draggedItem->CancelLoad();
  _draggedItem->Owner().SetActive(false);
  // Where the finger let go is passed on as it is; finding the slot under it is left to the
  // listener.
  OnItemDragEnd(item, touch.World());
}
