#pragma once
#include "ui/i_view.h"

class ShopPackInstance;

// A popup that shows what a pack holds before it is paid.
struct IPopupBundleConfirm : virtual IView, virtual ICloseRequester {
  Event<> OnBuyRequested;
  virtual void AddShopItem(const ShopPackInstance& pack) = 0;
};
