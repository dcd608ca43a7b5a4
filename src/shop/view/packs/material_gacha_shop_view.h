/*
 * Declares a pack view with a reward slot, two buttons that both buy the pack, and one that
 * explains the reward.
 */
#pragma once
#include "shop/view/packs/pack_shop_base_view.h"
#include "ui/slots/item_slot.h"

// A chest.
class MaterialGachaShopView : public PackShopBaseView {
 private:
  void ShowPack() override;
  void Explain(IButtonView& button);

  Handle<Object> _title;
  Handle<ItemSlot> _itemView;
  Handle<ButtonView> _buyButton, _iconBuyButton, _infoButton;
  DESCRIBE_MORE(PackShopBaseView, _title, _itemView, _buyButton, _iconBuyButton, _infoButton)
};
