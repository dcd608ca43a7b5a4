#pragma once
#include <string>

#include "ui/i_view.h"

class ShopPackInstance;

// The popup of an offer.
struct IPopupBundleView : virtual IView, virtual ICloseRequester {
  Event<> OnDenyRequested;
  Event<const ShopPackInstance&> OnBuyRequested;

  virtual void AddShopItem(const ShopPackInstance& pack) = 0;
  virtual void ShowErrorMessage(const std::string& reason) = 0;  // a text key, or empty
};
