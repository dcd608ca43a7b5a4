#pragma once
#include "shop/view/items/item_shop_view.h"
#include "ui/widgets/stub_factory.h"

// An item that isn't for sale yet, and what unlocks it.
class LockedRegularItemShopView : public ItemShopView {
 public:
  using Factory = StubFactory<LockedRegularItemShopView>;

  void SetElements(const InventoryItem& item);

 private:
  Handle<Label> _lockedText;
  DESCRIBE_MORE(ItemShopView, _lockedText)
};
