#pragma once
#include <string>

#include "content/rows/rewards/reward_bundle.h"
#include "shop/view/interfaces/i_popup_bundle_confirm.h"
#include "shop/view/packs/multi_currency_button.h"
#include "ui/elements/localised_text.h"
#include "ui/popups/popup_base_view.h"

// Asks before a bundle of one thing is bought. It takes one "yes", and then closes itself.
class PopupConfirmBuyView : public PopupBaseView, public virtual IPopupBundleConfirm {
 public:
  void AddShopItem(const ShopPackInstance& pack) override;

  void OnCreate() override;

 protected:
  virtual void ShowBundle(const RewardBundle& bundle) = 0;
  static bool CheckID(const RewardBundleItem& entry);  // warns of an entry without one
  void ShowTexts(const std::string& titleKey, const std::string& descriptionKey) const;

  Handle<Object> _spineAnchor;  // for a picture that moves

 private:
  void BuyRequested(IButtonView& button);

  Handle<MultiCurrencyButton> _buyButton;
  Handle<LocalisedText> _titleText, _descriptionText;
  bool _buyRequested = false;
  DESCRIBE_MORE(PopupBaseView, _buyButton, _titleText, _descriptionText, _spineAnchor)
};
