#pragma once
#include "shop/view/window/shop_section.h"

// The day's free items, once the player has been shown how to collect donations.
class FreeItemSection : public ShopSection {
 public:
  void OnCreate() override;
  DESCRIBE_MORE(ShopSection)
};
