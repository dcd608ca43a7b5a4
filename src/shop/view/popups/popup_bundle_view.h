#pragma once
#include <string>

#include "shop/view/interfaces/i_popup_bundle_view.h"
#include "ui/elements/localised_text.h"
#include "ui/popups/popup_base_view.h"

// The popup of an offer. The pack's own view in it sells it.
class PopupBundleView : public PopupBaseView, public virtual IPopupBundleView {
 public:
  void AddShopItem(const ShopPackInstance& pack) override;
  void ShowErrorMessage(const std::string& reason) override;
  void SetTitle(const std::string& title) { _titleText->SetTextExplicit(title); }

 private:
  Handle<LocalisedText> _titleText;
  Handle<Object> _itemPanel;
  DESCRIBE_MORE(PopupBaseView, _titleText, _itemPanel)
};
