/*
 * Declares the picker behind an interface, so that its user deals in items and requests and not in
 * tiles. Tiles are added one by one and stay as long as the picker does.
 */
#pragma once
#include <vector>

#include "livestream/view/interfaces/i_live_stream_launch_item_select_view.h"
#include "livestream/view/launch/live_stream_launch_item_select_stub.h"
#include "ui/elements/localised_text.h"
#include "ui/items/item_renderer_dog_item.h"

// The launch screen's picker. A stack is chosen by a tap, or dragged to a slot.
class LiveStreamLaunchItemSelectView : public Component, public virtual ILiveStreamLaunchItemSelectView {
 public:
  using Factory = StubFactory<LiveStreamLaunchItemSelectView>;

  void DisplayItem(const InventoryItem& item) override;
  // Reaches only tiles already made, so it belongs after the DisplayItem calls.
  void SetItemsSelected(const std::vector<InventoryItem>& items) override;
  void DisplayEmpty(DogItemTypes type) override;
  void DisplayTooFewKinds(DogItemTypes type) override;
  // Destroys the whole object that carries the picker, not just this component.
  void DestroySelf() override { Owner().Destroy(); }

  void OnCreate() override;

 private:
  void HandleDrag(const InventoryItem& item, const Touch& touch);
  void HandleEndDrag(const InventoryItem& item, const Touch& touch);

  Handle<Object> _content, _emptyInfoNode;
  Handle<LocalisedText> _caption;
  Handle<ButtonView> _exitButton, _goShopButton, _goKitchenButton;
  // One picture serves all tiles, and is active only during a drag.
  Handle<ItemRendererDogItem> _draggedItem;

  // In the order of the DisplayItem calls.
  std::vector<Handle<LiveStreamLaunchItemSelectStub>> _selectStubs;
  DESCRIBE(_content, _emptyInfoNode, _caption, _exitButton, _goShopButton, _goKitchenButton, _draggedItem)
};
