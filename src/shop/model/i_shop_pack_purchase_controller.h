#pragma once
#include "shop/model/purchase_callback.h"

class ShopPackInstance;
struct ShopPackDefinition;

// The one way in which a view buys. It asks before gems are spent and tells the player what is missing.
//
//   _purchases.BuyPack(_pack, {*this, [this](bool isBought, const std::string& reason) { ... }}, true);
//
// The answer can come more than once: with each attempt in a confirmation, and as a failure when that is closed.
struct IShopPackPurchaseController {
  virtual ~IShopPackPurchaseController() = default;

  // The row may be the caller's own, and needn't outlast the call.
  virtual void BuyPack(const ShopPackDefinition& packDefinition, PurchaseCallback resultCallback,
                       bool showDefaultFeedback) = 0;
  virtual void BuyPack(const ShopPackInstance& packInstance, PurchaseCallback resultCallback,
                       bool showDefaultFeedback) = 0;
};
