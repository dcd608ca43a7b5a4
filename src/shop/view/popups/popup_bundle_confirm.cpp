/*
 * Fills a popup that asks whether to buy a pack. OnCreate passes taps on the free, HC and SC
 * buttons on to OnBuyRequested. AddShopItem asks the factory for the pack's own view, and sets the
 * price and the texts without waiting for it.
 */
#include "shop/view/popups/popup_bundle_confirm.h"

#include "content/texts/shown_number.h"
#include "shop/model/shop_pack_instance.h"
#include "shop/view/packs/dynamic_shop_pack_view_factory.h"

void PopupBundleConfirm::OnCreate() {
  PopupBaseView::OnCreate();
  for (const Handle<ButtonView>& button : {_freeBuyButton, _hcBuyButton, _scBuyButton})
    button->OnButtonTap.Add(*this, [this](IButtonView&) { OnBuyRequested(); });
}

void PopupBundleConfirm::AddShopItem(const ShopPackInstance& pack) {
  // Hidden until the view arrives, so that no empty window is seen. If no view can be made, it
  // stays hidden.
  _contentWindow->SetActive(false);
  const auto show = [this](const Handle<IShopPackView>& view) {
    if (!view) return;
    // The popup has buy buttons of its own, so the one in the pack's view is hidden.
    view->ShowBuyButton(false);
    if (const Handle<Object> name = view->GetTransform().Find("Title")) name->SetActive(false);  // the popup's title
    _contentWindow->SetActive(true);
  };
  auto& factory = GetContainer().Get<DynamicShopPackViewFactory>();
  factory.CreateView(pack.Definition->InPopupPrefabID, pack, *_itemPanel, {*this, show});
  ShowPrice(*pack.Definition);
  _dialogText->SetKeyAndUpdate("PURCHASE_CONFIRM_DESC");
  _titleText->SetKeyAndUpdate(pack.Definition->PackName);
}

void PopupBundleConfirm::ShowPrice(const ShopPackDefinition& pack) const {
  _freeBuyButton->SetVisible(pack.PriceType == CurrencyType::Free);
  _scBuyButton->SetVisible(pack.PriceType == CurrencyType::SC);
  _hcBuyButton->SetVisible(pack.PriceType == CurrencyType::HC);
  _videoButton->SetVisible(pack.PriceType == CurrencyType::Ad);
  // Both labels get the cost whatever the currency, as the visibility set above decides which
  // button is offered: for an SC pack, just _scBuyButton.
  _scBuyCost->SetText(ShownNumber(pack.NonIAPCost));
  _hcBuyCost->SetText(ShownNumber(pack.NonIAPCost));
}
