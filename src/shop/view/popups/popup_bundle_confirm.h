/*
 * Declares the popup that confirms a purchase. OnCreate connects its buttons, AddShopItem fills it
 * for a given pack, and ShowPrice offers the button that fits the pack's currency.
 */
#pragma once
#include "engine/scene/drawing/label.h"
#include "shop/view/interfaces/i_popup_bundle_confirm.h"
#include "ui/elements/localised_text.h"
#include "ui/popups/popup_base_view.h"

struct ShopPackDefinition;

// Shows a pack by its own view, and asks whether to buy it.
class PopupBundleConfirm : public PopupBaseView, public virtual IPopupBundleConfirm {
 public:
  // The pack must have a definition, which is read unchecked. The pack's view appears later, when
  // its template has loaded.
  void AddShopItem(const ShopPackInstance& pack) override;

  void OnCreate() override;

 private:
  void ShowPrice(const ShopPackDefinition& pack) const;

  Handle<ButtonView> _freeBuyButton, _hcBuyButton, _scBuyButton, _videoButton;
  Handle<Label> _hcBuyCost, _scBuyCost;
  Handle<LocalisedText> _titleText, _dialogText;
  Handle<Object> _itemPanel, _contentWindow;
  DESCRIBE_MORE(PopupBaseView, _freeBuyButton, _hcBuyCost, _hcBuyButton, _scBuyCost, _scBuyButton, _videoButton,
                _titleText, _dialogText, _itemPanel, _contentWindow)
};
