#pragma once
#include <string>

#include "engine/core/run/callback.h"

class CinnamonBunEvent;
class Container;

// Sells the bake-off's pass: asks first, or leads to the shop when the gems don't suffice. While one of these dialogs
// is up, and after the purchase, further requests are ignored.
//
//   _purchase.Request("Purchased Zurude Pass", {*this, showThanks}, {*this, openShop});
class ZurudePassPurchase : public Tracked {
 public:
  ZurudePassPurchase(Container& container, CinnamonBunEvent& event) : _container(container), _event(event) {}

  static bool IsPossibleIn(Container& scene);  // it takes dialogs and a shop
  int32_t Price() const;
  bool CanAfford() const;
  void Request(std::string purpose, Callback<> onPurchased, Callback<> onShopWanted);
  void OpenShop() const;

 private:
  void Accept(const std::string& purpose, const Callback<>& onPurchased);

  Container& _container;
  CinnamonBunEvent& _event;
  bool _popupRequested = false;
};
