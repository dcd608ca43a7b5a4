/*
 * Chooses between two sets of fields by id; any other id gets "-" for a title and loads no
 * picture.
 */
#include "ui/info/view/popup_info_currency_view.h"

void PopupInfoCurrencyView::SetItemInformation(const std::string& id) {
  BeginFill();
  if (id != "HC" && id != "SC") return _title->SetTextExplicit("-");
  const bool isHard = id == "HC";
  ShowTexts(isHard ? _hcTitleID : _scTitleID, isHard ? _hcDescID : _scDescID);
  LoadPicture("icons", isHard ? _hcIconID : _scIconID);
}
