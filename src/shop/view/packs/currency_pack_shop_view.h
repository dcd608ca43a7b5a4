#pragma once
#include "shop/view/packs/pack_shop_base_view.h"

// A pack of coins or gems, which fly from its picture into their counter.
class CurrencyPackShopView : public PackShopBaseView {
 public:
  void OnUpdate() override;

 protected:
  virtual void UpdateDetails();

 private:
  void ShowPack() override;
  void UpdateInstanceInternal() override { UpdateDetails(); }
  void HandlePurchased() override;
  void ShowFirstPurchase() const;

  Handle<Object> _packTitle, _count;
  Handle<Image> _itemIcon;
  Handle<Object> _disabled;    // in place of the button, when it would give nothing
  Handle<Object> _1st2XLabel;  // the first pack of gems gives double
  bool _isStale = false;       // the purse has changed, and with it the pack that fills it
  DESCRIBE_MORE(PackShopBaseView, _packTitle, _count, _itemIcon, _disabled, _1st2XLabel)
};
