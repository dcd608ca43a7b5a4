#pragma once
#include "ui/info/view/interfaces/i_popup_info_views.h"
#include "ui/info/view/popup_info_view.h"

struct FurnitureDefinition;

// Shows a piece of furniture: moving if it has such a picture, else as large as there is one.
class PopupInfoFurnitureView : public PopupInfoView, public IPopupInfoFurnitureView {
 public:
  void SetItemInformation(const std::string& id) override;

 private:
  void ShowAnimatedIcon(const FurnitureDefinition& furniture);
  void ShowStillIcon(const FurnitureDefinition& furniture);

  Handle<Object> _spineAnchor;
  DESCRIBE_MORE(PopupInfoView, _spineAnchor)
};
