/*
 * Binds the factories that make the shop's entries, each handed the template it works from, and a
 * pool of item renderers copied from one more template.
 */
#include "shop/view/window/view_installer_shop.h"

#include "shop/view/items/free_item_shop_view.h"
#include "shop/view/items/locked_regular_item_shop_view.h"
#include "shop/view/items/regular_item_shop_view.h"
#include "ui/items/item_renderer.h"

void ViewInstaller_Shop::Install(Container& container) {
  ViewInstaller_DynamicShopPackViewFactory::Install(container);
  RegularItemShopView::Factory::Bind(container, _regular);
  container.BindMade<RegularItemShopView::PremiumFactory>(
      [this] { return std::make_shared<RegularItemShopView::PremiumFactory>(_premium); });
  LockedRegularItemShopView::Factory::Bind(container, _locked);
  FreeItemShopView::Factory::Bind(container, _free);
  // The pool gets a function that makes one renderer, and its captured this must still be valid
  // whenever the pool calls it.
  container.BindMade<ItemRenderer::Pool>([this] {
    return std::make_shared<ItemRenderer::Pool>([this] { return _flyIcon.Copy(Owner()).Get<ItemRenderer>(); });
  });
}
