#pragma once
#include "ui/info/view/interfaces/i_popup_info_views.h"
#include "ui/info/view/popup_info_view.h"

// Shows what a recipe of the kitchen or a plan of the workshop makes.
class PopupInfoRecipeView : public PopupInfoView, public IPopupInfoRecipeView {
 public:
  void SetItemInformation(const std::string& id) override;
  DESCRIBE_MORE(PopupInfoView)
};
