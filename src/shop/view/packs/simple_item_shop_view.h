#pragma once
#include "shop/view/packs/pack_shop_base_view.h"
#include "ui/slots/item_slot.h"

// One item in a confirmation. It sells nothing itself.
class SimpleItemShopView : public PackShopBaseView {
 protected:
  virtual void UpdateDetails();

 private:
  void ShowPack() override { UpdateDetails(); }
  void UpdateInstanceInternal() override { UpdateDetails(); }

  Handle<Object> _packTitle, _count;
  Handle<ItemSlot> _itemView;
  DESCRIBE_MORE(PackShopBaseView, _packTitle, _itemView, _count)
};
