/*
 * Holds the templates that shop entries and pooled item renderers are made from, gives them names
 * in a description, and passes them to factories through Install.
 */
#pragma once
#include "engine/scene/files/references.h"
#include "shop/view/packs/dynamic_shop_pack_view_factory.h"

// What the shop's sections make their entries with.
class ViewInstaller_Shop : public ViewInstaller_DynamicShopPackViewFactory {
 public:
  void Install(Container& container) override;

 private:
  Template _regular, _premium, _locked, _free, _flyIcon;
  DESCRIBE_AS("RegularItemShopView", _regular, "PremiumItemShopView", _premium, "LockedRegularItemShopView", _locked,
              "FreeItemShopView", _free, "FlyIcon", _flyIcon)
};
