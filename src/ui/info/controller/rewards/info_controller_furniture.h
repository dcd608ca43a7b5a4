#pragma once
#include "ui/info/controller/rewards/info_controller_by_id.h"
#include "ui/info/view/interfaces/i_popup_info_views.h"

// Explains furniture.
class InfoController_Furniture : public InfoControllerByID {
 public:
  explicit InfoController_Furniture(Container& container)
      : InfoControllerByID(container, UIScene::PopupInfoFurnitureUI, "PopupInfoFurnitureView") {}

  void ShowView(const std::string& id) override {
    Open<IPopupInfoFurnitureView>([id](IPopupInfoFurnitureView& view) { view.SetItemInformation(id); });
  }

 private:
  bool Answers(RewardTypes type) const override { return type == RewardTypes::Furniture; }
};
