#pragma once
#include <functional>

#include "economy/model/inventory_item.h"
#include "ui/buttons/button_view.h"
#include "ui/items/i_inventory_item_view.h"

class ItemSlot;

// A stack of the inventory as a cell that can be tapped and dragged. A list around it scrolls with the drag.
//
//   const auto cell = container.Get<InventoryItemView::FactorySized>()(InventoryItemView::Size::Large, stack, *_list);
//   cell->OnButtonDrag.Add<&DogInventoryView::HandleDrag>(*this);
class InventoryItemView : public ButtonView,
                          public virtual IInventoryItemView,
                          public IPressHandler,
                          public IDragHandler {
 public:
  enum class Size { Small, Large, NoBack };
  using FactorySized = std::function<Handle<InventoryItemView>(Size, const InventoryItem&, Object& parent)>;

  Event<IButtonView&, Touch&> OnButtonDown, OnButtonDrag, OnEndButtonDrag;

  void SetItem(InventoryItem inventoryItem);
  const InventoryItem& GetItem() const { return _inventoryItem; }
  ItemSlot& GetSlot() const;

  void SetParent(Object& parent) override { Owner().SetParent(parent, Object::Keep::LocalPlace); }
  void HideQuantity();
  Handle<IGuidanceTargetCore> GetGuidanceTarget() const override;

 protected:
  void OnPress(Touch& touch) override;
  void OnBeginDrag(Touch& touch) override;
  void OnDrag(Touch& touch) override;
  void OnRelease(Touch& touch) override;
  void OnEndDrag(Touch& touch) override;
  void OnClick(Touch&) override {}  // the release has been the tap

 private:
  Handle<ItemSlot> _itemView;
  bool _hideQuant = false;

  InventoryItem _inventoryItem;
  bool _isOnDrag = false;
  DESCRIBE_MORE(ButtonView, _itemView, _hideQuant)
};
