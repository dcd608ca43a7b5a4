/*
 * Puts a pack's own view into an offer's popup and passes on that view's request to close, so a
 * purchase that ends in RequestClose asks for the popup to close as well.
 */
#include "shop/view/popups/popup_bundle_view.h"

#include "shop/model/shop_pack_instance.h"
#include "shop/view/packs/dynamic_shop_pack_view_factory.h"
#include "shop/view/purchase_refusal.h"

void PopupBundleView::AddShopItem(const ShopPackInstance& pack) {
  const auto listen = [this](const Handle<IShopPackView>& view) {
    if (view) view->OnCloseRequested.Add(*this, [this] { OnCloseRequested(); });
  };
  auto& factory = GetContainer().Get<DynamicShopPackViewFactory>();
  factory.CreateView(pack.Definition->InPopupPrefabID, pack, *_itemPanel, {*this, listen});
}

void PopupBundleView::ShowErrorMessage(const std::string& reason) {
  // The message may come after the popup has ended, and is dropped then.
  if (IsAlive()) ShowRefusal(reason, Owner());
}
