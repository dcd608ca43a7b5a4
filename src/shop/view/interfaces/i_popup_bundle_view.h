#pragma once
#include <string>

#include "ui/i_view.h"

class ShopPackInstance;

// The popup of an offer.
struct IPopupBundleView : virtual IView, virtual ICloseRequester {
  // Nothing in the game raises these yet: the pack has buttons of its own.
  Event<> OnDenyRequested;
  Event<const ShopPackInstance&> OnBuyRequested;

  virtual void AddShopItem(const ShopPackInstance& pack) = 0;
  virtual void ShowErrorMessage(const std::string& reason) = 0;  // a text key, or empty
};
