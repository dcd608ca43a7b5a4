#pragma once
#include <string>

#include "content/rows/rewards/reward_bundle.h"
#include "shop/view/packs/pack_shop_base_view.h"
#include "ui/slots/item_slot.h"

// A pack of one thing, such as an outfit or a piece of furniture, and how many of it the player has.
class SingleItemBundlePackShopView : public PackShopBaseView {
 public:
  void OnUpdate() override;

 private:
  void ShowPack() override;
  void UpdateInstanceInternal() override;
  void ShowContents();
  void ShowBundle(Maybe<const RewardBundle> bundle);
  void ShowStock();

  Handle<Object> _title, _timer, _remaining, _count, _invText;
  Handle<ItemSlot> _itemView;
  std::string _itemID;
  DESCRIBE_MORE(PackShopBaseView, _title, _timer, _remaining, _count, _invText, _itemView)
};
