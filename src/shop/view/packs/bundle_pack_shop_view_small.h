#pragma once
#include "shop/view/interfaces/i_request_forced_bundle_popup.h"
#include "shop/view/packs/pack_shop_base_view.h"

// A bundle by its picture, name, time and price. What it holds is shown by its offer, which it can ask for.
class BundlePackShopViewSmall : public PackShopBaseView, public virtual IRequestForcedBundlePopup {
 public:
  void OnUpdate() override;

 protected:
  void ShowPack() override;
  void UpdateInstanceInternal() override { ShowRemaining(_count); }

  Handle<Object> _count;

 private:
  void RequestPopup(IButtonView& button);

  Handle<Object> _title, _timer;
  Handle<Image> _itemIcon;
  Handle<ButtonView> _showPopupButton;
  DESCRIBE_MORE(PackShopBaseView, _title, _count, _timer, _itemIcon, _showPopupButton)
};
