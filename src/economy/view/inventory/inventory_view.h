#pragma once
#include "economy/view/interfaces/i_inventory_view.h"
#include "engine/scene/widgets/drop_down.h"
#include "ui/items/inventory_item_view.h"

// A cell for each stack, under a drop-down of filters. Its file gives the drop-down's options as keys.
class InventoryView : public Component, public virtual IInventoryView {
 public:
  void DisplayInventoryItem(const InventoryItem& item) override;
  void ResetView() override;
  void DestroySelf() override { Owner().Destroy(); }

  void Initialise(Container& container) override;
  void OnStart() override;

 private:
  Handle<Object> _content, _emptySign;
  Handle<DropDown> dropdown;

  Maybe<InventoryItemView::FactorySized> _inventoryItemViewFactory;
  DESCRIBE(_content, _emptySign, dropdown)
};
