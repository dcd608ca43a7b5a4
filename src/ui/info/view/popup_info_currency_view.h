#pragma once
#include "ui/info/view/interfaces/i_popup_info_views.h"
#include "ui/info/view/popup_info_view.h"

// Shows the gems for the id "HC" and the coins for "SC".
class PopupInfoCurrencyView : public PopupInfoView, public IPopupInfoCurrencyView {
 public:
  void SetItemInformation(const std::string& id) override;

 private:
  std::string _hcIconID, _scIconID;  // in the bundle "icons"
  std::string _hcTitleID, _scTitleID, _hcDescID, _scDescID;
  DESCRIBE_MORE(PopupInfoView, _hcIconID, _scIconID, _hcTitleID, _scTitleID, _hcDescID, _scDescID)
};
