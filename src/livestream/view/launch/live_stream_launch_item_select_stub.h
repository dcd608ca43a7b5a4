/*
 * Declares a picker tile that keeps no item of its own but reads it from the inner view, so that
 * what is shown and what is sent can't differ.
 */
#pragma once
#include "tutorial/view/targets/guidance_target.h"
#include "ui/items/inventory_item_view.h"
#include "ui/widgets/stub_factory.h"

// One stack in the launch screen's picker, ticked while it lies in a slot.
class LiveStreamLaunchItemSelectStub : public Component {
 public:
  using Factory = StubFactory<LiveStreamLaunchItemSelectStub>;

  Event<const InventoryItem&> OnButtonTap;
  Event<const InventoryItem&, const Touch&> OnDrag, OnEndDrag;

  // Needs the view that OnCreate makes.
  const InventoryItem& Item() const { return _itemView->GetItem(); }
  void SetItemInformation(const InventoryItem& item);
  void SetSelected(bool isSelected);

  void OnCreate() override;

 private:
  Handle<Object> _selectedImage;
  Handle<GuidanceTarget> _guidanceTarget;

  // Created at run time, hence not among the described fields.
  Handle<InventoryItemView> _itemView;
  DESCRIBE(_selectedImage, _guidanceTarget)
};
