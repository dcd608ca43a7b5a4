#pragma once
#include "ui/i_view.h"

class Object;
class ShopPackInstance;

// One pack, in a list of the shop or in a popup. It asks to be closed when it has been bought.
struct IShopPackView : virtual ICloseRequester {
  virtual Object& GetTransform() const = 0;
  virtual void SetInstance(const ShopPackInstance& inst) = 0;
  virtual void ShowBuyButton(bool isVisible) = 0;
};
