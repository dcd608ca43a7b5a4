#pragma once
#include "ui/info/controller/rewards/info_controller_by_id.h"
#include "ui/info/view/interfaces/i_popup_info_views.h"

// Explains rewards that come together.
class InfoController_Bundle : public InfoControllerByID {
 public:
  explicit InfoController_Bundle(Container& container)
      : InfoControllerByID(container, UIScene::PopupInfoBundleUI, "PopupInfoBundleView") {}

  void ShowView(const std::string& id) override {
    Open<IPopupInfoBundleView>([id](IPopupInfoBundleView& view) { view.SetItemInformation(id); });
  }

 private:
  bool Answers(RewardTypes type) const override { return type == RewardTypes::Bundle; }
};
