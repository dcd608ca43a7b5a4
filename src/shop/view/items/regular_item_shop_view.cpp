/*
 * Fills a shop entry for one item and sells it. SetElements shows the item and its price and
 * connects the button; a tap leads to Buy, which builds a pack on the spot and hands it to the
 * purchase controller. The answer comes back through a callback and ends either in a flying copy
 * of the icon or in a refusal.
 */
#include "shop/view/items/regular_item_shop_view.h"

#include "content/texts/shown_number.h"
#include "engine/motion/clip_player.h"
#include "shop/model/i_shop_pack_purchase_controller.h"
#include "shop/view/purchase_refusal.h"
#include "ui/items/item_renderer.h"

void RegularItemShopView::SetElements(const InventoryItem& item) {
  ShowItem(item);
  // Price and Buy read _dogItem unchecked, so without it the button is left with no handler.
  if (!_dogItem) return;
  _costText->SetText(ShownNumber(Price()));
  _buyButton->OnButtonTap.Add<&RegularItemShopView::Buy>(*this);
  if (!_guidanceTarget) return;
  // The tab may have been left while it filled: a hidden target registers when it is shown.
  _guidanceTarget->OverrideID(GuidanceTargetID(GuidanceTargetName::SHOP_ITEM, item.ID)).AutoRegister = true;
  if (_guidanceTarget->IsActive()) _guidanceTarget->Register();
}

void RegularItemShopView::Buy(IButtonView&) {
  // The currency and Price() both follow InShopCostsHC, so the amount charged matches its
  // currency.
  ShopPackDefinition pack = MakePack(_item.ID, _dogItem->InShopCostsHC ? CurrencyType::HC : CurrencyType::SC, Price());
  pack.InPopupPrefabID = "ShopSimpleItemView";
  pack.PackName = _dogItem->ItemName;
  const auto answer = [this](bool isBought, const std::string& reason) {
    if (isBought)
      Start(FlyIcon());
    else
      ShowRefusal(reason, Owner());
  };
  GetContainer().Get<IShopPackPurchaseController>().BuyPack(pack, {*this, answer}, true);
}

Task RegularItemShopView::FlyIcon() {
  auto& pool = GetContainer().Get<ItemRenderer::Pool>();
  const Handle<ItemRenderer> icon = &pool.GetItem();
  icon->SetItemInformation(_item.ID);
  icon->Owner().SetParent(_itemView->Owner(), Object::Keep::LocalPlace);
  icon->Owner().Get<ClipPlayer>()->Play("Anim_Item@CloneItemFly");
  co_await Seconds(1.5);
  // The icon may have ended during the wait, so its handle is checked before it goes back to the
  // pool.
  if (icon) pool.ReleaseItem(*icon);
}
