#pragma once
#include "ui/info/view/interfaces/i_popup_info_views.h"
#include "ui/info/view/popup_info_view.h"

// Shows each of the rewards that come together.
class PopupInfoBundleView : public PopupInfoView, public IPopupInfoBundleView {
 public:
  void SetItemInformation(const std::string& id) override;

 private:
  Handle<Object> _content;
  DESCRIBE_MORE(PopupInfoView, _content)
};
