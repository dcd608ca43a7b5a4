/*
 * Fills a chest's view: the slot shows the reward and its count, either buy button buys the pack,
 * and the info button, where present, asks for the reward's info popup.
 */
#include "shop/view/packs/material_gacha_shop_view.h"

#include "ui/info/info_popup_request_bus.h"

void MaterialGachaShopView::ShowPack() {
  _itemView->SetItemInformation(Pack().RewardID, Pack().RewardType, Pack().Count, {}, true);
  ShowTitle(_title);
  ShowPrice();
  BuyOnTap(_buyButton);
  BuyOnTap(_iconBuyButton);
  if (_infoButton) _infoButton->OnButtonTap.Add<&MaterialGachaShopView::Explain>(*this);
}

void MaterialGachaShopView::Explain(IButtonView&) {
  GetContainer().Get<InfoPopupRequestBus>().ShowInfoPopup(Pack().RewardID, Pack().RewardType);
}
