/*
 * Fills a bundle's compact view and keeps its timer running. ShowPack sets up the parts; OnUpdate
 * then rewrites the time left, taken from the pack's own end or, failing that, from its rotation.
 * RequestPopup asks for the offer's popup and passes Buy along as the callback.
 */
#include "shop/view/packs/bundle_pack_shop_view_small.h"

#include "app/time/time_manager.h"
#include "shop/model/shop_manager.h"
#include "shop/view/packs/optional_parts.h"

void BundlePackShopViewSmall::ShowPack() {
  ShowIcon(*_itemIcon);
  BuyOnTap(_costButton);
  if (_showPopupButton) _showPopupButton->OnButtonTap.Add<&BundlePackShopViewSmall::RequestPopup>(*this);
  ShowTitle(_title);
  ShowPart(_timer, _shopPackInstance.EndTime() || Pack().RotationGroup > 0);
  ShowPrice();
  ShowRemaining(_count);
  // Writes the time at once, since ShowPart has switched the timer on without giving it a text.
  OnUpdate();
}

void BundlePackShopViewSmall::OnUpdate() {
  // Updates may reach a view that has no pack, and Pack() must not be called then.
  if (!_timer || !_shopPackInstance.Definition) return;
  if (const auto end = _shopPackInstance.EndTime())
    ShowTimeLeft(_timer, *end - GetContainer().Get<TimeManager>().GetTime());
  else if (Pack().RotationGroup > 0)
    ShowTimeLeft(_timer, GetContainer().Get<ShopManager>().GetBundleRotationTimerRemaining());
}

void BundlePackShopViewSmall::RequestPopup(IButtonView&) {
  OnForcedBundlePopupRequested(_shopPackInstance, {*this, [this](const ShopPackInstance& pack) { Buy(pack); }}, {});
}
